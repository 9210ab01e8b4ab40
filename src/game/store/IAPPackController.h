// The catalogue of packs and their prices, read once at the start.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/core/GameManager.h"

class IAPPackController : public GameManager {
public:
    void Initialize() override;

    // Returns null for an unknown name. All callers share the same record, which exists for the whole run. SaleConversion changes
    // the contents of its packs there.
    static Pack* GetPackByName(std::string_view packName);
    // Like GetPackByName, but logs an error if there is no such pack.
    static Pack* ExpectPack(std::string_view packName);
    // Returns the price in US dollars. Returns 0 and logs an error for an unknown pack or product.
    static float GetPackPriceByName(std::string_view packName);
    static const std::vector<PackTier>& Tiers();
};
