// Makes a paid pack the player's, in one step: contents, first-purchase bonus, the offer's own records.
#pragma once

#include "game/catalog/offers/Pack.h"

struct PackGrant {
    static constexpr std::string_view firstPurchaseBonus = "d_42";
    static PackGrant Give(const Pack& pack);

    std::vector<CountObject> items;  // in the pack's order, with the amounts that were drawn
    bool hasBonus = false;
};
