// Packs that are offered after a quest or from a level on, and items sold for gems.
#pragma once

#include "game/core/CountObject.h"

struct SaleConfig {
    std::string questId;
    std::string salePackName;
    FIELDS(SaleConfig, questId, salePackName)
};

struct SaleEventConfig {
    std::string salePackName;
    std::string isActive;
    int levelActive = 0;

    bool IsActive() const { return isActive == "1"; }
    FIELDS(SaleEventConfig, salePackName, isActive, levelActive)
};

struct ConfigSellMaterial {
    std::string id;
    int count = 0;
    int price = 0;  // in gems
    int unlockLevel = 0;
    FIELDS(ConfigSellMaterial, id, count, price, unlockLevel)
};

// Tickets that the player can use instead of watching an advertisement.
struct ConfigTicketAds {
    std::string id;
    int count = 0;
    int price = 0;  // in gems; 0: given for watching an advertisement
    FIELDS(ConfigTicketAds, id, count, price)
};
