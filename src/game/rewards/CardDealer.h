// Interface for drawing the cards of a pack. The card album implements it.
#pragma once

#include "runtime/base/Standard.h"

class CardDealer {
public:
    struct Card {
        std::string id;
        int tier;  // number of stars
    };
    virtual ~CardDealer() = default;
    virtual std::vector<Card> GenerateCardsFromPack(int pack) = 0;  // `pack` is the number in the item's id: 3 for "card_pack_3"
};
