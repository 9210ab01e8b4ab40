// The rules of the dive into the deep sea: once in a player's life, for a time, steps that are free or sold, in order.
#pragma once

#include "game/catalog/offers/SaleDeepSeaConfig.h"

class DeepSeaDive {
public:
    static const SaleDeepSeaConfig& Config();
    static bool IsUnlock();
    static std::int64_t EndTime();
    // Notes its end for good, when the time is up or no step is left.
    static bool HasActive();
    // The current step is the player's.
    static void TakeStep(const std::string& funnelAction);
    // When the time is up, the free steps that a purchase has opened are the player's, too. The store may confirm it only then.
    static void SettleEnd();
};
