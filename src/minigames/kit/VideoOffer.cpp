#include "minigames/kit/VideoOffer.h"

#include "game/ads/AdsController.h"

int UpdateVideoButton(ButtonWatchAds& button) {
    const auto ads = AdsController::Instance();
    const bool hasPass = AdsController::HasTicket();
    button.SetUsable(ads && (hasPass || ads->CanShowAds(button.adsName)));
    return ads && !hasPass ? ads->SecondsUntilNext(button.adsName) : 0;
}
