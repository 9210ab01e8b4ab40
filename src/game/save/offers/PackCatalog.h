// What a pack of the shop costs and holds, as far as the player's records need it. The shop provides it.
#pragma once

#include "game/core/Provided.h"

class PackCatalog {
public:
    virtual ~PackCatalog() = default;
    virtual float GetPackPriceByName([[maybe_unused]] std::string_view packName) { return 0; }
    // The pack's first amount; nothing for an unknown pack.
    virtual std::optional<int> GetPackAmount([[maybe_unused]] std::string_view packName) { return {}; }
};
