#include "game/offers/deepsea/DeepSeaDive.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/online/VyrController.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/PackSettlement.h"
#include "game/story/Herald.h"

namespace {
using SavedDive = DataWrapperSaleDeepSea;
PerRun<std::optional<SaleDeepSeaConfig>> diveConfig;

void SettleDiveStep(const std::string& packName) {
    const auto& steps = DeepSeaDive::Config().rewardsData;
    const std::size_t current = std::size_t(SavedDive::CurrentPackIndex());
    if (current < steps.size() && steps[current].packName == packName) DeepSeaDive::TakeStep(packName);
}
const PackSettlement diveSettlement("", SettleDiveStep);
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

void DeepSeaDive::SettleEnd() {
    if (TimeManager::UnixTimeNow() < EndTime()) return;
    const auto& steps = Config().rewardsData;
    const auto isSold = [](const SaleDeepSeaReward& step) { return !step.packName.empty(); };
    const auto current = steps.begin() + std::clamp(SavedDive::CurrentPackIndex(), 0, int(steps.size()));
    const auto nextSold = std::find_if(current, steps.end(), isSold);
    if (current == nextSold || std::none_of(steps.begin(), current, isSold)) return;

    EndedEvent ended{.kind = EndPanel::onlyPrizes, .event = "deep_sea", .nameKey = "deep_sea_title"};
    std::transform(current, nextSold, std::back_inserter(ended.prizes), [](const SaleDeepSeaReward& step) { return step.rewards; });
    ended.owed = {Rewards::Owe({ended.prizes, "sale_deep_sea"})};
    SavedDive::CurrentPackIndex() = int(nextSold - steps.begin());
    Herald::Ended(std::move(ended));
}
