// What missing items cost in gems, and the discount that a mini event may give.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Text.h"

struct MissingPrice {
    static constexpr std::string_view unlockQuest = "q2_09";  // before it, nothing missing is offered

    int price = 0;
    int presale = 0;  // without the discount

    // From a value in gems that need not be whole.
    static MissingPrice Of(float value);
    // The full price stands beside it, struck out, while there is a discount.
    void Show(Text& priceText, Text& presaleText, SceneObject& salePanel) const;
};

// Gives the player what was paid for; every quest that counts it hears of it.
void GiveBoughtItem(const CountObject& item);
