/*
 * Hands ad requests to the listeners of the matching event, and tells whether the screen is wider
 * than it is high. With no listener, nobody would ever call back, so the caller's failure callback
 * runs at once.
 */
#include "game/ads/requests/AdsEvents.h"

#include "runtime/drawing/Screen.h"

void AdsEvents::RaiseVideoAdRequested(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    if (OnVideoAdRequested->Count() == 0) return CallIfGiven(onShowFail);
    OnVideoAdRequested->Invoke(onUserEarnedReward, onAdClosed, onShowFail);
}

void AdsEvents::RaiseInterstitialRequested(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail) {
    if (OnInterstitialRequested->Count() == 0) return CallIfGiven(onShowFail);
    OnInterstitialRequested->Invoke(onShowCompleted, onAdClosed, onShowFail);
}

bool IsLandScape() { return Screen::Size().x >= Screen::Size().y; }
