#include "minigames/kit/VideoOffer.h"

#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/save/player/DataWrapperItem.h"

int KeepUsable(ButtonWatchAds& button) {
    button.CanOpenBuyTicketUI = false;  // each showing of the button sets it anew
    const auto ads = AdsController::Instance();
    const bool hasPass = DataWrapperItem::GetItem(Constants::ID::TICKET_ADS_ID) > 0;
    button.SetUsable(ads && (hasPass || (ads->CanShowAds(button.adsName) && ads->IsRewardVideoAdsReady())));
    return ads && !hasPass ? ads->SecondsUntilNext(button.adsName) : 0;
}
