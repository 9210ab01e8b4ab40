// Popup for removing interstitials: permanently by buying anything, or for some time by watching a video. Shows this
// offer, the remaining time without interstitials, or the thanks for a purchase. The rest of the UI is hidden meanwhile.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class RemoveAdPanel : public BasePopup<RemoveAdPanel> {
public:
    static constexpr FlagPreference wasNeverClosed{"remove_show_first", true};
    std::string Behaviour = "passive";  // for reports; "active" if the player opened the popup

    // `isAdDue` is false if the player tapped the HUD button. Otherwise, the first popup of a day always shows the offer.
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
    void RestoreUI();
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
