/*
 * Each check looks up the limits by the placement's name, so a change of the player's class
 * applies at once to the stored counts.
 */
#include "game/ads/AdsDataCollection.h"

#include "game/ads/AdsController.h"
#include "game/core/Utils.h"
#include "game/save/TimeManager.h"

bool AdsData::CanShowAds() {
    ResetIfOld();
    return adsCount < AdsController::GetAdsSettingByName(adsName).adsQuota && SecondsLeft() <= 0;
}

void AdsData::OnShowAds() {
    ++adsCount;
    adsTimeStamp = double(TimeManager::UnixTimeNow());
}

void AdsData::ResetIfOld() {
    const double today = double(Utils::GetNextDayUnixTime(TimeManager::UnixTimeNow()) - Utils::secondsADay);
    // A timestamp from tomorrow or later is cleared as well, for example after the clock was set
    // back. The negated condition also catches NaN.
    if (!(adsTimeStamp >= today && adsTimeStamp < today + Utils::secondsADay)) Clear();
}

double AdsData::SecondsLeft() const {
    const double now = double(TimeManager::UnixTimeNow());
    // The minimum keeps a timestamp in the future from stretching the wait beyond one cooldown.
    // With a timestamp of 500, a cooldown of 300 and the clock at 600, 200 seconds are left.
    return std::min(adsTimeStamp, now) + AdsController::GetAdsSettingByName(adsName).adsCooldown - now;
}

int AdsData::GetAdsCooldownSecond() const { return int(std::clamp(SecondsLeft(), 0.0, double(std::numeric_limits<int>::max()))); }
// Whole minutes, rounded down: 150 seconds give 2, and 30 give 1.
int AdsData::GetAdsCooldown() const { return std::max(1, GetAdsCooldownSecond() / 60); }

AdsData& AdsDataCollection::GetAdsDataByName(std::string_view adsName) {
    const auto last =
        std::find_if(adsCollection.rbegin(), adsCollection.rend(), [&](const AdsData& data) { return data.adsName == adsName; });
    return last != adsCollection.rend() ? *last : adsCollection.emplace_back(std::string(adsName));
}

void AdsDataCollection::UpdateAdsCollection(const AdsSettings& settings) {
    for (const AdsSetting& setting : settings.adsSettings) GetAdsDataByName(setting.adsName);
}
