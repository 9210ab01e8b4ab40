#include "game/save/offers/DataWrapperIAP.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/offers/PackCatalog.h"

namespace {
const DataWrapperRegistration<DataWrapperIAP> iAPRegistration(WrapperOrder::Rest);

std::vector<std::string>& Bought() { return DataController::Data().iapPackBought; }
}

void DataWrapperIAP::Initialize(GameData& gameData) {
    if (gameData.hasFirstIAPBoost) PlayerPrefController::HasFirstIAPOpened = true;
}

void DataWrapperIAP::BuyIAP(std::string_view packName) { Bought().emplace_back(packName); }
bool DataWrapperIAP::HasBoughtPack(std::string_view packId) { return Contains(Bought(), packId); }
bool DataWrapperIAP::HasBoughtIAP() { return !Bought().empty(); }

float DataWrapperIAP::GetTotalIAPBought() {
    float total = 0;
    for (const std::string& packName : Bought()) total += Service<PackCatalog>::Get().GetPackPriceByName(packName);
    return total;
}

void DataWrapperIAP::RenewSideQuestPack(int mapId) {
    const auto pass = std::find(Bought().begin(), Bought().end(), "side_quest_pass_" + std::to_string(mapId));
    if (pass != Bought().end()) Bought().erase(pass);
}
