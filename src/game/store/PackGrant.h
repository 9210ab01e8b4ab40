// Gives a paid pack to the player, in one step: its items, the first-purchase bonus, and the changes to the offer's state.
// Called by Purchases, which then saves the result.
#pragma once

#include "game/catalog/offers/Pack.h"

struct PackGrant {
    static constexpr std::string_view firstPurchaseBonus = "d_42";
    static PackGrant Give(const Pack& pack);

    std::vector<CountObject> items;  // in the pack's order, with the random amounts that were drawn
    bool hasBonus = false;
};
