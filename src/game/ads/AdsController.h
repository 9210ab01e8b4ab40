// Shows all ads of the game. Each feature that offers a video has a placement, such as "energy". The player's class determines how
// many videos a placement may show per day, and the cooldown between them. Most features only need a `ButtonWatchAds`. Without one:
//
//     if (ads->CanShowAds("energy"))
//         ads->ShowVideoReward([=] { Grant(); ads->OnWatchAdsCompleted("energy"); }, [=] { Refresh(); });
//
// The game keeps running during an ad, so check your handles in these callbacks.
#pragma once

#include "game/ads/AdsDataCollection.h"
#include "game/ads/requests/VyrAdManager.h"
#include "runtime/scene/Singleton.h"

class AdsController : public VyrAdManager, public Singleton<AdsController> {
public:
    // --- Placements ---
    // Returns whether the placement has videos left today and its cooldown is over.
    bool CanShowAds(std::string_view adsName) override;
    // Returns whether the player has a ticket, which can be spent in place of a video.
    static bool HasTicket();
    bool CanShowAdsOrHaveTicket(std::string_view adsName) { return CanShowAds(adsName) || HasTicket(); }
    bool HasQuota(std::string_view adsName);
    int GetAdsCount(std::string_view adsName);
    // Returns the limits for the player's class. A placement without settings may show one video a day.
    static AdsSetting GetAdsSettingByName(std::string_view adsName);
    int GetAdsCooldownSecond(std::string_view adsName);
    int GetAdsCooldown(std::string_view adsName);  // in minutes, at least 1
    // Returns the time until the placement has a video again, after its cooldown or tomorrow; 0 if it has one now.
    int SecondsUntilNext(std::string_view adsName);
    // Counts a watched video, or a ticket that was spent in its place.
    void OnWatchAdsCompleted(std::string_view adsName);
    // Starts the cooldown without a video.
    void SetCoolDownAds(std::string_view adsName);
    void ResetAdsCount(std::string_view adsName);  // unused so far
    void LoadAdsData();

    // --- Showing, one at a time ---
    // Returns false if no video is ready. Otherwise the request ends exactly once, with `onAdClosed` or `onShowFail`;
    // without `onShowFail`, `onAdClosed` is called for both. `onUserEarnedReward` may be called before or after that. The caller has to
    // check quota and cooldown.
    bool ShowVideoReward(AdAction onUserEarnedReward, AdAction onAdClosed = {}, AdAction onShowFail = {});
    // Ends exactly once, with `onAdClosed` or `onShowFail`. `onSuccess` is called as soon as the ad is on screen.
    void ShowInterstitial(AdAction onSuccess, AdAction onAdClosed, AdAction onShowFail);
    // True from a request until its end. Timers that would remove a watch button wait until this is false.
    static bool IsAdRunning();

    // --- Time of the next interstitial ---
    // The cooldown counts from this time (Unix seconds), which is not always that of the last interstitial.
    static std::int64_t GetLastAdsFullWatchedTimestamp();
    static void SetAdsFullTimeStampAfterWatchingAdsFull();    // restarts the cooldown
    static void SetAdsFullTimeStampAfterWatchingAdsReward();  // extends it if less than `cooldownAfterAdsReward` is left

    // Updates the UI's layout after two seconds, because an ad may have rotated the screen.
    static void ForceUpdateSafeAreas();

    void OnCreated() override;
    void OnPause(bool paused) override;

private:
    void BeginAd();
    // Returns the callback for the end of a request. It unmutes the game, calls `action` and then `afterwards`, even if `action` throws.
    AdAction MakeEndCallback(AdAction action, AdAction afterwards = {});
    void CountInterstitial(const AdAction& onSuccess);
    void SaveAdsData();
    Routine ResetOldCounts();
    Routine FollowInhouseSwitch();

    AdsDataCollection adsDataCollection;
    bool hasUnsavedVideo = false;
    bool isAdRunning = false;
    std::int64_t waited = 0;  // seconds since the last interstitial, when the game was paused
    Subscription untilShown;
    DESCRIBE(AdsController, VyrAdManager)
};
