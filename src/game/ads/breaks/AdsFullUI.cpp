/*
 * One routine drives the automatic breaks: it waits for a map scene and the required level, then
 * checks until an interstitial is allowed and ready. TakeBreak counts down and awaits ShowAd,
 * which gives AdsController two callbacks: OnShown for counting and reports, and one that ends in
 * OnClosed. OnClosed may open the gift panel, and closing that panel leads to the offer to remove
 * interstitials. IsAdFullActive is asked again at each step of the countdown and right before the
 * ad, so a tutorial or a purchase in between cancels the break.
 */
#include "game/ads/breaks/AdsFullUI.h"

#include "game/ads/AdsController.h"
#include "game/ads/breaks/NoAdBreak.h"
#include "game/ads/breaks/RemoveAdController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "services/RemoteConfig.h"
#include "services/Service.h"

REGISTER(AdsFullUI)

namespace {
constexpr int firstPayingClass = 3;
constexpr int countdownSeconds = 5;
PerRun<bool> isWaitingSinceStart;  // travelling does not restart the waiting time, a long absence does

bool IsPlayerBusy() {
    return AdsController::IsAdRunning() || NoAdBreak::Any() || RunningTutorial::Any() || !SceneController::Instance().CanLoadScene() ||
           !UIHolder::Instance()->IsUIActive();
}
}

bool AdsFullUI::NoMoreAdsFull() {
    return PlayerClassifyController::GetPlayerClassifyLevel() >= firstPayingClass || DataWrapperIAP::HasBoughtIAP();
}

bool AdsFullUI::IsAdFullActive() {
    const AdsFullCondition rules = PlayerClassifyController::GetAdsFullCondition();
    const std::int64_t now = TimeManager::UnixTimeNow();
    // The cooldown must be exceeded, not just reached: with a last ad at 1000 and a cooldown of
    // 60, 1060 is still too early and 1061 passes.
    return !NoMoreAdsFull() && DataWrapperInfo::Level() >= rules.level && now >= removedUntil &&
           now - AdsController::GetLastAdsFullWatchedTimestamp() > rules.adsCooldown && !IsPlayerBusy();
}

bool AdsFullUI::IsBreakOn() {
    if (!HasInstance()) return false;
    const AdsFullUI& ui = *Instance();
    return ui.panelCountDown->IsActive() || ui.panelShowing->IsActive() || ui.panelReward->IsActive();
}

void AdsFullUI::OnCreated() {
    Register(this);
    // ShowAdsInTurn reads the flag once, so clearing it affects the next routine that starts, not
    // one that is already polling.
    TimeManager::Instance().onLongAbsence.Add(this, [] { *isWaitingSinceStart = false; });
    const RemoteConfig* remote = Service<RemoteConfig>::Find();
    // Without the service, or with any text other than exactly "true", the gift panel stays off.
    shouldShowPanelReward = remote && remote->Text("panel_reward_ads_full") == "true";
}

Routine AdsFullUI::ShowAdsInTurn() {
    while (SceneController::Instance().ActiveSceneName().find("MAP") == std::string::npos) co_await RealSeconds(1);
    while (DataWrapperInfo::Level() < PlayerClassifyController::GetAdsFullCondition().level) co_await NextFrame();
    // The exchange sets the flag and returns its old value, so only the first routine to get here
    // starts the waiting time.
    if (!std::exchange(*isWaitingSinceStart, true)) AdsController::SetAdsFullTimeStampAfterWatchingAdsFull();
    while (!NoMoreAdsFull()) {
        // The countdown starts only if an ad is ready.
        if (IsAdFullActive() && AdsController::Instance()->IsInterstitialReady()) co_await TakeBreak();
        else co_await RealSeconds(1);
    }
    panelReward->SetActive(false);
    Object().SetActive(false);
}

Routine AdsFullUI::TakeBreak() {
    int left = countdownSeconds;
    panelCountDown->SetActive(true);
    // What is left tells how the loop ended: 0 after a full countdown, more if it was interrupted.
    // If the player becomes busy while "3s" is shown, the check fails at 2 and no ad follows.
    for (; left >= 1 && IsAdFullActive(); --left) {
        textCountDown->SetText(std::to_string(left) + "s");
        co_await RealSeconds(1);
    }
    panelCountDown->SetActive(false);
    if (left < 1) co_await ShowAd();
    // The pause keeps a cancelled countdown from starting again at once.
    co_await RealSeconds(left < 1 ? 4 : 5);
}

Routine AdsFullUI::ShowAd() {
    panelShowing->SetActive(true);
    co_await RealSeconds(0.5);
    if (IsAdFullActive()) {
        // The component may be gone when the ad closes, so the callback holds a handle. The report
        // is sent either way.
        const AdAction closed = [self = Handle(this)] {
            VyrController::Instance()->LogCounterAdsFull("complete_ads", 1);
            if (self) self->OnClosed();
        };
        AdsController::Instance()->ShowInterstitial(OnShown, closed, {});
        while (AdsController::IsAdRunning()) co_await NextFrame();
    }
    panelShowing->SetActive(false);
}

void AdsFullUI::OnShown() {
    VyrController& reports = *VyrController::Instance();
    FirebaseServiceController::Instance()->LogAdsFullShow("auto");
    reports.LogCounterAdsFull("active_auto", 1);
    reports.LogAdFullViewed("auto");
    watchedCount = watchedCount + 1;
    // The count is a stored preference, so the steps below run for the first interstitial of the
    // player, not of each session.
    if (watchedCount != 1) return;
    if (const auto offer = RemoveAdController::Instance()) offer->ShowBtn();
    reports.LogCounterAdsFull("first_ads_auto", 1);
    reports.LogCounterRemoveAdsFull("passive_popup", 1);
}

void AdsFullUI::OnClosed() {
    if (!shouldShowPanelReward) return;
    panelReward->SetActive(true);
    // Undoes the lock set by OnClickCloseReward, without which the panel would ignore taps the
    // second time it opens.
    panelReward->Get<CanvasGroup>()->SetInteractable(true);
    PlayPopupAppearAnimation(panelReward->Find("Panel"), panelReward->Get<CanvasGroup>());
}

void AdsFullUI::OnClickCloseReward() {
    // Locked before the animation, so that a second tap cannot start the closing again.
    panelReward->Get<CanvasGroup>()->SetInteractable(false);
    PlayPopupDisappearAnimation(panelReward->Find("Panel"), panelReward->Get<CanvasGroup>(), [this] {
        panelReward->SetActive(false);
        ShowRemoveAdsPopup();
    });
}

void AdsFullUI::ShowRemoveAdsPopup() {
    if (watchedCount % 3 == 1)
        QueueShowManager::Instance()->Show("show_remove_ads_auto", RemoveAdController::ShowPanel, RemoveAdController::IsPopupInactive);
}
