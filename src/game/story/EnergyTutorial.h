// When the player runs out of energy for the first time, Peter says so, and a tutorial shows where to get more.
#pragma once

class EnergyTutorial {
public:
    static bool IsDue();
    static void Begin();
};
