#include "game/offers/deepsea/DeepSeaDive.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/PurchaseHandler.h"

namespace {
using SavedDive = DataWrapperSaleDeepSea;
PerRun<std::optional<SaleDeepSeaConfig>> diveConfig;

void OnDivePackBought(const std::string& packName) {
    const auto& steps = DeepSeaDive::Config().rewardsData;
    const std::size_t current = std::size_t(SavedDive::CurrentPackIndex());
    if (current < steps.size() && steps[current].packName == packName) DeepSeaDive::TakeStep(packName);
}
const PurchaseHandler divePurchase("", OnDivePackBought);
}

const SaleDeepSeaConfig& DeepSeaDive::Config() {
    if (!*diveConfig) *diveConfig = RemoteSettings::GetDeepSeaConfig<SaleDeepSeaConfig>();
    return **diveConfig;
}

bool DeepSeaDive::IsUnlock() { return !Config().questId.empty() && DataWrapperQuest::IsQuestCompleted(Config().questId); }

std::int64_t DeepSeaDive::EndTime() { return SavedDive::GetSaleInitTimeStamp() + std::int64_t(Config().lifeTime) * 60; }

bool DeepSeaDive::HasActive() {
    if (SavedDive::GetSaleInitTimeStamp() == 0 || SavedDive::HasSaleCompleted() || !IsUnlock()) return false;
    if (TimeManager::UnixTimeNow() >= EndTime()) return false;
    if (SavedDive::CurrentPackIndex() < SavedDive::GetSaleTotalPack()) return true;
    SavedDive::HasSaleCompleted() = true;
    DataController::SaveData(false);
    return false;
}

void DeepSeaDive::TakeStep(const std::string& funnelAction) {
    VyrController::Instance()->LogFunnel("IAP_DeepSea", SavedDive::CurrentPackIndex()++, funnelAction);
    DataController::SaveData(true);
    MessageManager::SendMessage({QenMessageType::OnClaimSaleDeepSea});
}

void DeepSeaDive::GiveStepsAfterEnd() {
    if (TimeManager::UnixTimeNow() < EndTime()) return;
    std::vector<OfferStep> steps;
    for (const SaleDeepSeaReward& step : Config().rewardsData) steps.push_back({step.rewards, !step.packName.empty()});
    GiveUnlockedSteps(steps, SavedDive::CurrentPackIndex(), "sale_deep_sea", "deep_sea_title");
}
