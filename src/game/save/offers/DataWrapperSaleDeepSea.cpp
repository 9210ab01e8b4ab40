#include "game/save/offers/DataWrapperSaleDeepSea.h"

#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/events/EventClockGuard.h"

namespace {
SaleDeepSeaState& Dive() { return DataController::Data().saleDeepSeaState; }
}

void DataWrapperSaleDeepSea::InitSale() {
    if (Dive().totalPacks != 0 || Dive().initTimeStamp != 0) return;
    Dive().totalPacks = int(RemoteSettings::GetDeepSeaConfig<SaleDeepSeaConfig>().rewardsData.size());
    Dive().initTimeStamp = EventClockGuard::NewStartTime();
    DataController::SaveData(true);
}

int& DataWrapperSaleDeepSea::CurrentPackIndex() { return Dive().currentPackIndex; }
int DataWrapperSaleDeepSea::GetSaleTotalPack() { return Dive().totalPacks; }
std::int64_t DataWrapperSaleDeepSea::GetSaleInitTimeStamp() { return EventClockGuard::EffectiveStart(Dive().initTimeStamp); }
bool& DataWrapperSaleDeepSea::HasSaleCompleted() { return Dive().isCompleted; }
