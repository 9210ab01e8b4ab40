// A flash sale of energy for gems, for the players of one class.
#pragma once

#include "runtime/base/Json.h"

struct FlashEnergyGemPack {
    int userType = 0;
    int energyAmount = 0;
    int price = 0;         // in gems
    int quota = 0;         // purchases a day
    int sale = 0;          // percent, for the badge
    int showCoolDown = 0;  // seconds before it is shown again on the same day
    FIELDS(FlashEnergyGemPack, userType, energyAmount, price, quota, sale, showCoolDown)
};
