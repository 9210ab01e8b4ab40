// A flash sale of energy for gems, for the players of one class.
#pragma once

#include "runtime/base/Json.h"

struct FlashEnergyGemPack {
    int userType = 0;
    int energyAmount = 0;
    int price = 0;  // in gems
    int quota = 0;  // purchases a day
    int sale = 0;
    int showCoolDown = 0;
    FIELDS(FlashEnergyGemPack, userType, energyAmount, price, quota, sale, showCoolDown)
};
