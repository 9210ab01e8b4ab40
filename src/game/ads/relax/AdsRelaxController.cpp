#include "game/ads/relax/AdsRelaxController.h"

#include "game/ads/relax/AdsRelaxPanel.h"
#include "game/core/MessageManager.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AdsRelaxController)

namespace {
constexpr IntPreference lastOpened{"ads_relax", 0};
}

void AdsRelaxController::OnCreated() {
    TimeManager::SubscribeNewDayEvent(this, [this] { ShowWhenUnlocked(); });
}

void AdsRelaxController::OnEnabled() {
    btnAdsRelax->SetActive(false);
    MessageManager::HearWhileShown(QenMessageType::OnLevelUp, this);
    ShowWhenUnlocked();
}

void AdsRelaxController::ShowWhenUnlocked() {
    const AdsRelaxConfig ladder = AdsRelaxPanel::LadderOfPlayer();
    if (DataWrapperInfo::Level() < ladder.level || ladder.rewards.empty()) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
    btnAdsRelax->SetActive(true);
    iconStatus->SetActive(!TimeManager::IsToday(lastOpened));
    if (!TimeManager::IsToday(lastOpened)) watchedCount = 0;
}

void AdsRelaxController::OnClickBtnAdsRelax() {
    if (!TimeManager::IsToday(lastOpened)) {
        watchedCount = 0;
        lastOpened = TimeManager::UnixTimeNow();
    }
    AdsRelaxPanel::Instance()->Show();
    iconStatus->SetActive(false);
}
