// What a pack of the shop costs and holds, as far as the player's records need it. The shop provides it.
#pragma once

#include "game/core/Provided.h"

class PackCatalog {
public:
    class Absent;
    virtual ~PackCatalog() = default;
    virtual float GetPackPriceByName(std::string_view packName) = 0;
    // The pack's first amount; nothing for an unknown pack.
    virtual std::optional<int> GetPackAmount(std::string_view packName) = 0;
};

class PackCatalog::Absent : public PackCatalog {
public:
    float GetPackPriceByName(std::string_view) override { return 0; }
    std::optional<int> GetPackAmount(std::string_view) override { return {}; }
};
