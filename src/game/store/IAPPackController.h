// The catalogue of packs and their prices, read once at the start.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/core/GameManager.h"

class IAPPackController : public GameManager {
public:
    void Initialize() override;

    // Null where there is none. Everybody gets the same record, for the whole run.
    static Pack* GetPackByName(std::string_view packName);
    // The same, for a pack that should be there: its lack is logged.
    static Pack* ExpectPack(std::string_view packName);
    // 0, and an error in the log, for an unknown pack or product.
    static float GetPackPriceByName(std::string_view packName);
    static const std::vector<PackTier>& Tiers();
};
