// Two ways to play without interstitials: buy anything, for good, or watch a video, for a while. It shows the suggestion,
// the time of peace that is left, or the thanks for a purchase. The rest of the interface is hidden meanwhile.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class RemoveAdPanel : public BasePopup<RemoveAdPanel> {
public:
    static constexpr FlagPreference wasNeverClosed{"remove_show_first", true};
    std::string Behaviour = "passive";  // for the reports: "active" when the player asked for it

    // `isAdDue`: it follows an interstitial, so it may be the first showing of the day, which always suggests.
    void ShowPanel(bool isAdDue);

    void OnEarnReward();
    void OnClickBuyIAP();
    void OnClickConfirm();
    void OnClickClose() override;
    void OnDisabled() override;

private:
    void InitPanel(bool isAdDue);
    void ShowWindow();
    void ShowSuggestion();
    void NoteFirstShow();
    void GiveInterfaceBack();
    Routine OfferVideo();

    Handle<SceneObject> suggestion, window, confirmation;  // the three views
    Handle<SceneObject> btnClose, btnBuyIAP;
    Handle<ButtonWatchAds> btnWatchAd;
    Handle<TimeLeft> countDownText, cooldownText;
    Handle<Text> removeTodayText, textWatchAds;
    bool firstShow = false;
    DESCRIBE(RemoveAdPanel, Popup, suggestion, window, confirmation, btnClose, btnBuyIAP, btnWatchAd, countDownText, cooldownText,
             removeTodayText, textWatchAds, OnEarnReward, OnClickBuyIAP, OnClickConfirm)
};
