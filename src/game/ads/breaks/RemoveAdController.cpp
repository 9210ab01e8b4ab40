/*
 * The button stays hidden until ShowBtn finds that the player has the required level and still
 * gets interstitials. A tap opens RemoveAdPanel and, if the badge was visible, hides it for the
 * rest of the day.
 */
#include "game/ads/breaks/RemoveAdController.h"

#include "game/ads/breaks/AdsFullUI.h"
#include "game/ads/breaks/RemoveAdPanel.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(RemoveAdController)

namespace {
constexpr IntPreference badgeTapped{"click_remove_ads", 0};
}

void RemoveAdController::OnEnabled() {
    btnRemoveAd->SetActive(false);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnBuyIAP, this);
    if (!RemoveAdPanel::wasNeverClosed) ShowBtn();
}

void RemoveAdController::ShowBtn() {
    if (AdsFullUI::NoMoreAdsFull() || DataWrapperInfo::Level() < PlayerClassifyController::GetAdsFullCondition().level) return;
    btnRemoveAd->SetActive(true);
    // RemoveAdPanel calls ShowBtn after moving removedUntil forward, and this line then turns the
    // badge off.
    btnStatus->SetActive(TimeManager::UnixTimeNow() > AdsFullUI::removedUntil && !TimeManager::IsToday(badgeTapped));
}

void RemoveAdController::OnClickBtn() {
    VyrController::Instance()->LogCounterRemoveAdsFull("active_popup", 1);
    // Set before ShowPanel, because the panel builds report names from it.
    RemoveAdPanel::Instance()->Behaviour = "active";
    RemoveAdPanel::Instance()->ShowPanel(false);
    // A tap without a badge is not stamped, so it does not suppress a badge that becomes due later
    // that day.
    if (!btnStatus->IsActiveSelf()) return;
    btnStatus->SetActive(false);
    badgeTapped = TimeManager::UnixTimeNow();
}

void RemoveAdController::ShowPanel() {
    RemoveAdPanel::Instance()->Behaviour = "passive";
    RemoveAdPanel::Instance()->ShowPanel(true);
}

bool RemoveAdController::IsPopupInactive() { return !RemoveAdPanel::IsShowing(); }
