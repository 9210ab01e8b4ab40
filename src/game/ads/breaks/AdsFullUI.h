// Shows an interstitial automatically, from a certain level on, to players who have bought nothing: first a
// countdown, then an announcement, then the ad. Each one earns a gift, which a parrot brings to the home island.
#pragma once

#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Text.h"

class AdsFullUI : public Component, public Singleton<AdsFullUI> {
public:
    static constexpr IntPreference watchedCount{"ads_full_watched", 0};
    // There are no interstitials until this time. Set when the player watches a video to remove them.
    static constexpr IntPreference removedUntil{"start_remove_ad", 0};

    // Returns whether the player never gets interstitials.
    static bool NoMoreAdsFull();
    // Returns whether an interstitial may be shown now.
    static bool IsAdFullActive();
    // True from the countdown until the panel about the gift is closed.
    static bool IsBreakOn();
    // Called when the panel about the gift is closed. Offers to remove interstitials after the first, the fourth, the seventh…
    static void ShowRemoveAdsPopup();
    void OnClickCloseReward();

    void OnCreated() override;
    void OnFirstFrame() override { StartRoutine(ShowAdsInTurn()); }

private:
    Routine ShowAdsInTurn();
    Routine TakeBreak();
    Routine ShowAd();
    static void OnShown();
    void OnClosed();

    Handle<SceneObject> panelCountDown;
    Handle<SceneObject> panelShowing;
    Handle<SceneObject> panelReward;
    Handle<Text> textCountDown;
    bool shouldShowPanelReward = false;
    DESCRIBE(AdsFullUI, Component, panelCountDown, panelShowing, panelReward, textCountDown, OnClickCloseReward)
};
