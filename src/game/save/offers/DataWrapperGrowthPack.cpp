#include "game/save/offers/DataWrapperGrowthPack.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

namespace {
std::vector<int>& Claimed() { return DataController::Data().growthPackClaim; }
}

bool DataWrapperGrowthPack::HasClaimedPack(int packIndex) { return Contains(Claimed(), packIndex); }
int DataWrapperGrowthPack::TotalPackClaimed() { return int(Claimed().size()); }
void DataWrapperGrowthPack::ClaimPack(int packIndex) { Claimed().push_back(packIndex); }
