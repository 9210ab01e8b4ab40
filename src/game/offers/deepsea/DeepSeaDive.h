// Rules of the deep-sea offer: a series of steps, free or sold, which the player takes in order within a limited
// time. Each player gets it only once.
#pragma once

#include "game/catalog/offers/SaleDeepSeaConfig.h"

class DeepSeaDive {
public:
    static const SaleDeepSeaConfig& Config();
    static bool IsUnlock();
    static std::int64_t EndTime();
    // Returns whether the offer is running. If no step is left, saves that it is completed.
    static bool HasActive();
    // Marks the current step as taken. The caller gives the reward.
    static void TakeStep(const std::string& funnelAction);
    // After the end, gives the player the free steps that a purchase has unlocked. Called regularly, because the
    // store may confirm a purchase late.
    static void GiveStepsAfterEnd();
};
