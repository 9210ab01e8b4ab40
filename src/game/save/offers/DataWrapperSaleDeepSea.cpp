#include "game/save/offers/DataWrapperSaleDeepSea.h"

#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"

namespace {
SaleDeepSeaState& State() { return DataController::Data().saleDeepSeaState; }
}

void DataWrapperSaleDeepSea::InitSale() {
    if (State().totalPacks != 0 || State().initTimeStamp != 0) return;
    State().totalPacks = int(RemoteSettings::GetDeepSeaConfig<SaleDeepSeaConfig>().rewardsData.size());
    State().initTimeStamp = TimeManager::UnixTimeNow();
    DataController::SaveData(true);
}

int& DataWrapperSaleDeepSea::CurrentPackIndex() { return State().currentPackIndex; }
int DataWrapperSaleDeepSea::GetSaleTotalPack() { return State().totalPacks; }
std::int64_t DataWrapperSaleDeepSea::GetSaleInitTimeStamp() { return State().initTimeStamp; }
bool& DataWrapperSaleDeepSea::HasSaleCompleted() { return State().isCompleted; }
