// Saves the pack as it was when the player tapped "buy", until the order is confirmed, or the purchase cancelled or declined.
// Several packs share a product, and some change their contents, so the order contains a token that identifies the pack.
#pragma once

#include "game/catalog/offers/Pack.h"

class PendingPurchases {
public:
    // Saves the pack and returns its token. The pack is on disk when this returns.
    static std::string Add(const Pack& pack);
    // Returns the saved pack. If it is missing, returns the catalogue's pack of the same name, or nothing if there is none.
    static std::optional<Pack> Find(const std::string& token);
    static void Remove(const std::string& token);
};
