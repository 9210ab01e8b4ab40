/*
 * Plays one ad from Init to closing. Init has to run before the first frame, because OnFirstFrame
 * reads adsData. The countdown runs with or without a file, then enables the buttons and grants
 * the reward.
 */
#include "game/ads/inhouse/InhouseAdScreen.h"

#include "game/ads/inhouse/AdInhousePresenter.h"

REGISTER(InhouseAdScreen)

void InhouseAdScreen::Init(VyrAdsData ad, AdAction whenWatched, AdAction whenClosed) {
    adsData = std::move(ad);
    onUserEarnedReward = std::move(whenWatched);
    onClose = std::move(whenClosed);
}

void InhouseAdScreen::OnFirstFrame() {
    StartRoutine(CountDown());
    if (adsData.IsAdsAvaiable()) ShowFile(adsData.filePath);
}

Routine InhouseAdScreen::CountDown() {
    co_await countdown->Count(waitTime);
    closeBtn->SetActive(true);
    installBtn->SetActive(true);
    CallIfGiven(onUserEarnedReward);
}

void InhouseAdScreen::OnClickAds() { AdInhousePresenter::HandleAdClicked(adsData); }

void InhouseAdScreen::OnClickClose() {
    // If Close() refuses, neither the event nor onClose runs, so a later click can still deliver
    // both.
    if (!Close()) return;
    AdInhousePresenter::OnAdCloseEvent->Invoke(adsData);
    CallIfGiven(onClose);
}
