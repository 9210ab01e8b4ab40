#include "game/crafting/popup/CraftShortcuts.h"

#include "game/ads/AdsController.h"
#include "game/core/RemoteSettings.h"
#include "game/crafting/Crafts.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/PopupAnimation.h"

REGISTER(CraftShortcuts)

void CraftShortcuts::Init(std::string building) {
    constexpr int boosterLevel = 15;
    buildingId = std::move(building);
    btnBoosterTime->SetActive(DataWrapperInfo::Level() >= boosterLevel);
    boosterList->SetActive(false);
    textReduceTime->SetKey("Reduce 10 minutes crafting",
                           {std::to_string(RemoteSettings::GetAdsReward(btnReduceTime->adsName).intValue / 60)});
    for (const auto& booster : Boosters()) booster->Setup(buildingId);
}

void CraftShortcuts::CheckBtnReduceTimeActive() {
    const bool isCrafting = Crafts::TimeLeftOfFirst(buildingId) > 0;
    const Handle<AdsController> ads = AdsController::Instance();
    const bool offersVideo = isCrafting && ads && ads->GetAdsCooldownSecond(btnReduceTime->adsName) < 1 && ads->IsRewardVideoAdsReady() &&
                             DataWrapperInfo::Level() >= btnReduceTime->UnlockLevel();
    btnReduceTime->Object().SetActive(offersVideo);
    if (offersVideo) FirebaseServiceController::Instance()->LogAdsShow(btnReduceTime->adsName);
    for (const auto& booster : Boosters()) booster->SetActive(isCrafting);
}

void CraftShortcuts::UpdateQuantities() {
    for (const auto& booster : Boosters()) booster->UpdateQuantity();
}

void CraftShortcuts::OnCompleteReduceTimeAds() {
    Crafts::ReduceTime(buildingId, RemoteSettings::GetAdsReward(btnReduceTime->adsName).intValue);
}

void CraftShortcuts::OnClickBtnBooster() {
    if (boosterTutObject) DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::boosterSlot);
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::boosterButton);
    boosterList->SetActive(!boosterList->IsActiveSelf());
    if (boosterList->IsActiveSelf()) PlayPopupAppearAnimation(boosterList, {});
}

bool CraftShortcuts::IsBoosterQuestActive() { return bool(DataWrapperQuest::GetQuestState("qs_dungbooster")); }

void CraftShortcuts::CheckSpawnTutUseBooster2() {
    if (!boosterTutObject && IsBoosterQuestActive()) boosterTutObject = PassiveTutorialObject::Spawn(Hint::boosterButton, *btnBoosterTime);
}
