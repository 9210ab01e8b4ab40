// Price of missing items in gems, including the discount while a certain mini event is active.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Text.h"

struct MissingPrice {
    static constexpr std::string_view unlockQuest = "q2_09";  // missing items are offered only after this quest

    int price = 0;
    int presale = 0;  // without the discount

    // `value` is in gems and may be fractional; the price is rounded up.
    static MissingPrice Of(float value);
    // During a discount, also shows the full price, struck out.
    void Show(Text& priceText, Text& presaleText, SceneObject& salePanel) const;
};

// Adds a bought item to the inventory. For quests it counts as crafted. The caller takes the gems.
void GiveBoughtItem(const CountObject& item);
