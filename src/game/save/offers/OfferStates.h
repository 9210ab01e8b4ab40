// Saved progress of paid offers.
#pragma once

#include "runtime/base/Json.h"

struct PiggyBankState {
    int target = 0;
    int progress = 0;
    bool hasShowTut = false;
    std::int64_t fullTimeStamp = 0;
    std::int64_t hideTimeStamp = 0;
    int totalBought = 0;  // since the last change of tier
    int totalShow = 0;    // since the last change of tier
    int tier = 4;
    FIELDS(PiggyBankState, target, progress, hasShowTut, fullTimeStamp, hideTimeStamp, totalBought, totalShow, tier)
};

// The series of energy packs, see DataWrapperProgressEnergy.
struct ProgressEnergyState {
    int totalPacks = 0;
    std::int64_t endTimeStamp = 0;
    int currentPackIndex = 0;
    int packBoughtIndex = -1;
    FIELDS(ProgressEnergyState, totalPacks, endTimeStamp, currentPackIndex, packBoughtIndex)
};

struct SaleDeepSeaState {
    int totalPacks = 0;
    std::int64_t initTimeStamp = 0;
    bool isCompleted = false;
    int currentPackIndex = 0;
    FIELDS(SaleDeepSeaState, totalPacks, initTimeStamp, isCompleted, currentPackIndex)
};
