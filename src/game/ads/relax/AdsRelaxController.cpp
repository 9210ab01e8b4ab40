/*
 * Decides when the button and its badge appear, and keeps the day's count of watched videos. The
 * count and the time of last use are saved together, and the count is valid only for the day of
 * that time.
 */
#include "game/ads/relax/AdsRelaxController.h"

#include "game/ads/relax/AdsRelaxPanel.h"
#include "game/core/MessageManager.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AdsRelaxController)

namespace {
constexpr IntPreference lastUsed{"ads_relax", 0};
}

void AdsRelaxController::OnCreated() {
    TimeManager::SubscribeNewDayEvent(this, [this] { OnNewDay(); });
}

void AdsRelaxController::OnEnabled() {
    btnAdsRelax->SetActive(false);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnLevelUp, this);
    ShowWhenUnlocked();
}

void AdsRelaxController::ShowWhenUnlocked() {
    const AdsRelaxConfig ladder = AdsRelaxPanel::ConfigForPlayer();
    if (DataWrapperInfo::Level() < ladder.level || ladder.rewards.empty()) return;
    // Once the button is visible, further level-ups do not matter.
    MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
    btnAdsRelax->SetActive(true);
    iconStatus->SetActive(!TimeManager::IsToday(lastUsed));
    if (!TimeManager::IsToday(lastUsed)) watchedCount = 0;
}

void AdsRelaxController::OnNewDay() {
    // Resets the count first, because InitPanel reads it.
    ShowWhenUnlocked();
    if (AdsRelaxPanel::IsShowing()) AdsRelaxPanel::Instance()->InitPanel();
}

void AdsRelaxController::NoteWatched(int count) {
    watchedCount = count;
    lastUsed = TimeManager::UnixTimeNow();
}

void AdsRelaxController::OnClickBtnAdsRelax() {
    // Starts the new day before the panel reads the count, and also keeps the badge away until
    // tomorrow.
    if (!TimeManager::IsToday(lastUsed)) NoteWatched(0);
    AdsRelaxPanel::Instance()->Show();
    iconStatus->SetActive(false);
}
