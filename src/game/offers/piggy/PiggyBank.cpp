/*
 * Keeps the bank's life in three saved values: the gems, the time it became full and the time it
 * went away. Update moves it along with the clock, AddGems fills it, and a purchase or expiry goes
 * through ResetPiggy. A time of 0 means "not full" or "not away", so these values must change
 * together.
 */
#include "game/offers/piggy/PiggyBank.h"

#include "game/core/Constants.h"
#include "game/online/AdjustController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperPiggy.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/IAPPackController.h"
#include "game/store/PurchaseHandler.h"

namespace {
using SavedPiggy = DataWrapperPiggy;
PerRun<std::optional<PiggyBankData>> piggyConfig;
constexpr FlagPreference hasLoggedFullBank{"log_piggy_bank", false};

void ResetPiggy() {
    SavedPiggy::PiggyProgress() = 0;
    SavedPiggy::PiggyFullTimeStamp() = 0;
    // With a cooldown below 1 the bank is not marked as away, so it stays and starts again from
    // empty.
    SavedPiggy::PiggyHideTimeStamp() = PiggyBank::Config().cooldownTime < 1 ? 0 : TimeManager::UnixTimeNow();
    DataController::SaveData(true);
}

void OnBuyPack(const std::string&) {
    SavedPiggy::OnBuyPiggyBank();
    ResetPiggy();
    FirebaseServiceController::Instance()->TrackBuyPiggyBank(DataWrapperInfo::Level());
    AdjustController::LogBuyPiggySuccess();
}
const PurchaseHandler piggyPurchase("piggy_bank", OnBuyPack);

// Saves when the bank became full, because its lifetime starts then.
void UpdateFullTime() {
    std::int64_t& fullSince = SavedPiggy::PiggyFullTimeStamp();
    // Nothing to do if both agree. Otherwise the bank has just become full and gets a time, or is
    // no longer full and loses it.
    if (SavedPiggy::HasPiggyMax() == (fullSince != 0)) return;
    fullSince = fullSince == 0 ? TimeManager::UnixTimeNow() : 0;
    DataController::SaveData(false);
}
}

const PiggyBankData& PiggyBank::Config() {
    // Read on first use and then kept.
    if (!*piggyConfig) *piggyConfig = RemoteSettings::GetPiggyBankData<PiggyBankData>();
    return **piggyConfig;
}

int PiggyBank::CalculateReward(std::string_view currencyId, int count) {
    constexpr float mostGems = 1'000'000;
    if (count == 0) return 0;
    const float rate = currencyId == Constants::ID::GEM_ID ? Config().gemRate : Config().energyRate;
    // At a rate of 30, spending 100 gives 3 gems, and spending 10 rounds to 0 but is raised to 1.
    // A rate of 0 or less also gives 1, without dividing.
    return rate > 0 ? int(std::clamp(std::nearbyint(float(count) / rate), 1.0f, mostGems)) : 1;
}

bool PiggyBank::Update() {
    // Until the quest is completed, or without a target, there is no bank and its times are left
    // untouched.
    if (!DataWrapperQuest::IsQuestCompleted(Config().questId) || SavedPiggy::GetPiggyTarget() < 1) return false;
    const std::int64_t now = TimeManager::UnixTimeNow();
    // Must come before EndTime, which relies on the saved full time.
    UpdateFullTime();
    if (EndTime() && now >= *EndTime()) ResetPiggy();
    const std::int64_t& awaySince = TimeManager::ClampToNow(SavedPiggy::PiggyHideTimeStamp());
    // A bank that left at 1000 with a cooldown of 600 returns from 1600 on.
    if (awaySince != 0 && now >= awaySince + Config().cooldownTime) StartNewPiggyBank();
    return awaySince == 0;
}

void PiggyBank::StartNewPiggyBank() {
    SavedPiggy::OnShow();
    SavedPiggy::PiggyHideTimeStamp() = 0;
    SavedPiggy::InitPiggyBank();
    DataController::SaveData(true);
}

void PiggyBank::AddGems(int gems) {
    // Gems above the target are lost: 90 plus 20 with a target of 100 gives 100. Removing gems
    // stops at 0.
    SavedPiggy::PiggyProgress() = std::clamp(SavedPiggy::PiggyProgress() + gems, 0, SavedPiggy::GetPiggyTarget());
    // If gems are removed from a full bank, this clears the full time, and the lifetime starts
    // anew at the next filling.
    UpdateFullTime();
    DataController::SaveData(true);
    // The flag keeps later fillings from being logged again.
    if (!SavedPiggy::HasPiggyMax() || hasLoggedFullBank) return;
    hasLoggedFullBank = true;
    FirebaseServiceController::Instance()->LogPiggyBank(std::to_string(DataWrapperInfo::Level()));
}

std::optional<std::int64_t> PiggyBank::EndTime() {
    // A lifetime of 0 means that a full bank does not expire.
    if (SavedPiggy::PiggyFullTimeStamp() == 0 || Config().lifeTime == 0) return {};
    return SavedPiggy::PiggyFullTimeStamp() + Config().lifeTime;
}

int PiggyBank::SalePercent() {
    const Pack* pack = IAPPackController::GetPackByName(SavedPiggy::GetPiggyPackName());
    return pack ? pack->sale : 0;
}
