/*
 * InitPanel chooses between the thanks, the remaining time and the offer, both on opening and
 * whenever the state changes while the popup is open. The video leads to OnEarnReward, which
 * stores the new end time and builds the view again; the shop returns through ShowPanel. ShowPanel
 * hides the rest of the UI, and RestoreUI must undo this on every way out, so both closing and
 * disabling call it.
 */
#include "game/ads/breaks/RemoveAdPanel.h"

#include "game/ads/AdsController.h"
#include "game/ads/breaks/AdsFullUI.h"
#include "game/ads/breaks/RemoveAdController.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/popups/UIHolder.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(RemoveAdPanel)

namespace {
constexpr IntPreference lastFirstShow{"first_show_panel", 0};

int AdFreeSeconds() { return PlayerClassifyController::GetAdsFullCondition().timeRemoveAds; }
}

void RemoveAdPanel::ShowPanel(bool isAdDue) {
    UIHolder::Instance()->SubscribeUIInactiveFactor(Object());
    Open();
    InitPanel(isAdDue);
}

void RemoveAdPanel::InitPanel(bool isAdDue) {
    // The day is stored only by NoteFirstShow, on a reward or on closing. Until then, a popup that
    // is due still counts as the first.
    firstShow = isAdDue && !TimeManager::IsToday(lastFirstShow);
    const bool isForGood = AdsFullUI::NoMoreAdsFull();
    const bool isForNow = !isForGood && !firstShow && TimeManager::UnixTimeNow() <= AdsFullUI::removedUntil;
    // Ends an OfferVideo still polling for an earlier view; otherwise two could run and both would
    // report the offer.
    StopAllRoutines();
    confirmation->SetActive(isForGood);
    window->SetActive(isForNow);
    suggestion->SetActive(!isForGood && !isForNow);
    btnClose->SetActive(!isForGood);
    btnBuyIAP->SetActive(!isForGood);
    if (isForGood) VyrController::Instance()->LogCounterRemoveAdsFull(Behaviour + "_popup_buy_iap", 1);
    else if (isForNow) ShowWindow();
    else ShowSuggestion();
}

void RemoveAdPanel::ShowWindow() {
    removeTodayText->SetKey("Remove Today Text", {std::to_string(AdFreeSeconds() / 60)});
    // The extra second matters because InitPanel still picks this view when the time equals
    // removedUntil. With an end at 1000, it would stay at 1000 and give way to the offer at 1001.
    countDownText->CountDownTo(AdsFullUI::removedUntil, [this] { DelayInvoke([this] { InitPanel(true); }, 1); });
}

void RemoveAdPanel::ShowSuggestion() {
    FirebaseServiceController::Instance()->LogRemoveAdsFull("show_popup", firstShow);
    btnWatchAd->CanOpenBuyTicketUI = false;  // its popup would be hidden together with the UI
    // Whole minutes: 1800 seconds give 30, and 90 give 1.
    textWatchAds->SetText(GameUtils::GetTranslateText("Remove ads for") + " " + std::to_string(AdFreeSeconds() / 60) + " m");
    StartRoutine(OfferVideo());
    cooldownText->customFormat = [](std::int64_t left) {
        return GameUtils::GetTranslateText("Show ad full in") + " " + std::to_string(left) + " " + GameUtils::GetTranslateText("Seconds");
    };
    cooldownText->CountDownTo(AdsController::GetLastAdsFullWatchedTimestamp() +
                              PlayerClassifyController::GetAdsFullCondition().adsCooldown);
}

Routine RemoveAdPanel::OfferVideo() {
    // The button stays disabled until a video is ready, and only then is the offer reported.
    btnWatchAd->SetUsable(false);
    while (!AdsController::Instance()->IsRewardVideoAdsReady()) co_await RealSeconds(0.25);
    btnWatchAd->SetUsable(true);
    FirebaseServiceController::Instance()->LogAdsShow(std::string(Constants::AdsName::REMOVE_AD));
}

void RemoveAdPanel::OnEarnReward() {
    VyrController::Instance()->LogCounterRemoveAdsFull(Behaviour + "_popup_watch_ads", 1);
    // Counted from now, not added to time that is left: at 5000 with 1800 seconds, the end is
    // 6800.
    AdsFullUI::removedUntil = TimeManager::UnixTimeNow() + AdFreeSeconds();
    FirebaseServiceController::Instance()->LogRemoveAdsFull("viewadsreward", firstShow);
    FirebaseServiceController::Instance()->LogAdRemoveAdFull(std::to_string(DataWrapperInfo::Level()));
    // Must follow the report above, since it clears firstShow.
    NoteFirstShow();
    if (const auto offer = RemoveAdController::Instance()) offer->ShowBtn();
    // The reward counts even if the popup was closed meanwhile; only the new view is skipped.
    if (!IsOpen()) return;
    InitPanel(false);
    PlayPopupAppearAnimation(popup, {});
}

void RemoveAdPanel::OnClickBuyIAP() {
    // Disabling the object also brings back the UI through OnDisabled. ShowPanel hides it again
    // after the shop, and shows the thanks if something was bought.
    Object().SetActive(false);
    ShopPanel::Instance()->Show(IfAlive(this, [this] { ShowPanel(true); }));
}

void RemoveAdPanel::OnClickConfirm() {
    FirebaseServiceController::Instance()->LogRemoveAdsFull("adsfull_buyIAP", firstShow);
    OnClickClose();
}

void RemoveAdPanel::OnClickClose() {
    NoteFirstShow();
    // From now on, RemoveAdController shows its button as soon as it is enabled.
    wasNeverClosed = false;
    RestoreUI();
    RunTweenClosePopup();
}

void RemoveAdPanel::NoteFirstShow() {
    if (std::exchange(firstShow, false)) lastFirstShow = TimeManager::UnixTimeNow();
}

void RemoveAdPanel::OnDisabled() { RestoreUI(); }

void RemoveAdPanel::RestoreUI() {
    if (UIHolder::HasInstance()) UIHolder::Instance()->UnsubscribeUIInactiveFactor(Object());
}
