// The first time that the player runs out of energy, Peter says so and a tutorial shows where more comes from.
#pragma once

class EnergyLesson {
public:
    static bool IsDue();
    static void Begin();
};
