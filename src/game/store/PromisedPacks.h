// What the player was shown when they tapped "buy", kept on the device until the order is closed. Packs share products
// and some change their contents, so the order carries a token by which its pack is found again.
#pragma once

#include "game/catalog/offers/Pack.h"

class PromisedPacks {
public:
    // The token. The promise is on the disk when this returns.
    static std::string Promise(const Pack& pack);
    // Where the device has forgotten the promise, the catalogue's pack of that name; nothing where that is gone, too.
    static std::optional<Pack> Find(const std::string& token);
    static void Forget(const std::string& token);
};
