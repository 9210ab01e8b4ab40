#include "game/save/offers/DataWrapperPiggy.h"

#include "game/catalog/offers/PiggyBankData.h"
#include "game/core/JsonHelper.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/offers/PackCatalog.h"
#include "runtime/base/Log.h"

namespace {
PiggyBankState& State() { return DataController::Data().piggyBankState; }

std::vector<PiggyBankData::TierInfo> Tiers() { return RemoteSettings::GetPiggyBankData<PiggyBankData>().tiers; }

void ChangeTier(const std::vector<PiggyBankData::TierInfo>& tiers, int difference) {
    State().tier = std::clamp(State().tier + difference, 1, std::max(int(tiers.size()), 1));
}

// Returns null if no tiers are configured. A tier above the configured ones counts as the last.
const PiggyBankData::TierInfo* TierIn(const std::vector<PiggyBankData::TierInfo>& tiers) {
    return tiers.empty() ? nullptr : &tiers[std::size_t(std::clamp(State().tier, 1, int(tiers.size()))) - 1];
}
}

int& DataWrapperPiggy::PiggyProgress() { return State().progress; }
bool& DataWrapperPiggy::HasShowTut() { return State().hasShowTut; }
std::int64_t& DataWrapperPiggy::PiggyFullTimeStamp() { return State().fullTimeStamp; }
std::int64_t& DataWrapperPiggy::PiggyHideTimeStamp() { return State().hideTimeStamp; }

std::string DataWrapperPiggy::GetPiggyPackName() {
    return RemoteSettings::GetPiggyBankLogicAB() == "A" ? "piggy_bank" : "piggy_bank_" + std::to_string(State().tier);
}

void DataWrapperPiggy::InitPiggyBank() {
    const auto target = Service<PackCatalog>::Get().GetPackAmount(GetPiggyPackName());
    if (!target || *target == State().target) return;
    State().target = *target;
    DataController::SaveData(true);
}

int DataWrapperPiggy::GetPiggyTarget() {
    InitPiggyBank();
    return State().target;
}

bool DataWrapperPiggy::HasPiggyMax() { return State().progress >= 1 && State().progress >= State().target; }

void DataWrapperPiggy::OnShow() {
    const auto tiers = Tiers();
    State().progress = 0;
    ++State().totalShow;
    LogInfo("Piggy show: " + std::to_string(State().totalShow));
    const auto* tier = TierIn(tiers);
    if (!tier || State().totalShow <= tier->maxShow) return;
    LogInfo("Piggy tier down");
    State().totalBought = 0;
    State().totalShow = 1;  // the piggy bank being shown is the first of the lower tier
    ChangeTier(tiers, -1);
}

void DataWrapperPiggy::OnBuyPiggyBank() {
    const auto tiers = Tiers();
    ++State().totalBought;
    const auto* tier = TierIn(tiers);
    if (!tier || State().totalBought < tier->maxBuy) return;
    State().totalBought = 0;
    State().totalShow = 0;
    ChangeTier(tiers, 1);
}
