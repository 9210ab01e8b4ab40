// The interstitial that comes by itself, from some level on and for players who have bought nothing: a countdown, a word
// that it is coming, the advertisement. Each one earns a gift, which a parrot brings to the home island.
#pragma once

#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Text.h"

class AdsFullUI : public Component, public Singleton<AdsFullUI> {
public:
    static constexpr IntPreference watchedCount{"ads_full_watched", 0};
    static constexpr IntPreference removedUntil{"start_remove_ad", 0};  // a video has bought the player some peace

    // This player never gets one.
    static bool NoMoreAdsFull();
    // One may come now.
    static bool IsAdFullActive();
    // From the countdown until the thanks are closed.
    static bool IsBreakOn();
    // After the first, the fourth, the seventh…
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
