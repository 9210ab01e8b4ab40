// The card album draws the cards of a pack. Its component takes the role by deriving from it.
#pragma once

#include "runtime/base/Standard.h"

class CardDealer {
public:
    struct Card {
        std::string id;
        int tier;  // its stars
    };
    virtual ~CardDealer() = default;
    virtual std::vector<Card> GenerateCardsFromPack(int pack) = 0;
};
