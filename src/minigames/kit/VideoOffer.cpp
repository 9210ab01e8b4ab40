#include "minigames/kit/VideoOffer.h"

#include "game/ads/AdsController.h"

int KeepUsable(ButtonWatchAds& button) {
    button.CanOpenBuyTicketUI = false;  // the button resets this whenever it is shown
    const auto ads = AdsController::Instance();
    const bool hasPass = AdsController::HasTicket();
    button.SetUsable(ads && (hasPass || (ads->CanShowAds(button.adsName) && ads->IsRewardVideoAdsReady())));
    return ads && !hasPass ? ads->SecondsUntilNext(button.adsName) : 0;
}
