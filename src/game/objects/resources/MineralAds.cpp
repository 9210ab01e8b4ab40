/*
 * Answers each question afresh from the remote settings or the ads controller and stores no
 * result; a cooldown below one second counts as over.
 */
#include "game/objects/resources/MineralAds.h"

#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"

REGISTER(MineralAds)

int MineralAds::RewardAmount() const { return RemoteSettings::GetAdsReward(adsName).intValue; }
bool MineralAds::IsCoolingDown() const { return AdsController::Instance()->GetAdsCooldownSecond(adsName) >= 1; }
CountObject MineralAds::Price() { return {AdsController::HasTicket() ? Constants::ID::TICKET_ADS_ID : Constants::ID::AD_ID, 1}; }
