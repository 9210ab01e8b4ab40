// Prices and amounts of the shop's packs, as far as the player's data needs them. The shop provides the implementation.
#pragma once

#include "services/Service.h"

class PackCatalog {
public:
    class Absent;
    virtual ~PackCatalog() = default;
    // In dollars; 0 for an unknown pack.
    virtual float GetPackPriceByName(std::string_view packName) = 0;
    // Returns the pack's first amount, or nothing for an unknown pack.
    virtual std::optional<int> GetPackAmount(std::string_view packName) = 0;
};

class PackCatalog::Absent : public PackCatalog {
public:
    float GetPackPriceByName(std::string_view) override { return 0; }
    std::optional<int> GetPackAmount(std::string_view) override { return {}; }
};
