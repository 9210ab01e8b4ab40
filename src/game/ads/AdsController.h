// The game's one way to advertisements. Each feature that offers a video names its placement, such as "energy"; the
// player's class says how many a day it may show, and how soon after each other. Most features only need a
// `ButtonWatchAds`. Without one:
//
//     if (ads->CanShowAds("energy"))
//         ads->ShowVideoReward([=] { Grant(); ads->OnWatchAdsCompleted("energy"); }, [=] { Refresh(); });
//
// The game runs on under an advertisement, so test your handles in these actions.
#pragma once

#include "game/ads/AdsDataCollection.h"
#include "game/ads/requests/VyrAdManager.h"
#include "runtime/scene/Singleton.h"

class AdsController : public VyrAdManager, public Singleton<AdsController> {
public:
    // --- Placements ---
    // It has videos left today, and its cooldown has passed.
    bool CanShowAds(std::string_view adsName) override;
    // Where a video is the price, a ticket is taken in its place, if the player has one.
    static bool HasTicket();
    bool CanShowAdsOrHaveTicket(std::string_view adsName) { return CanShowAds(adsName) || HasTicket(); }
    bool HasQuota(std::string_view adsName);
    int GetAdsCount(std::string_view adsName);
    // For the player's class; one video a day where that does not know the placement.
    static AdsSetting GetAdsSettingByName(std::string_view adsName);
    int GetAdsCooldownSecond(std::string_view adsName);
    int GetAdsCooldown(std::string_view adsName);  // in minutes, at least 1
    // Until it has a video again: after its cooldown, or tomorrow. 0: it has one.
    int SecondsUntilNext(std::string_view adsName);
    // Books a watched video, or a ticket that was spent in its place.
    void OnWatchAdsCompleted(std::string_view adsName);
    // Starts the cooldown without a video.
    void SetCoolDownAds(std::string_view adsName);
    void ResetAdsCount(std::string_view adsName);  // unused so far
    void LoadAdsData();

    // --- Showing, one at a time ---
    // Does nothing, and says so, while no video is ready. Otherwise it ends once: closed, or failed, which counts as
    // closed for callers that do not tell the two apart. Quota and cooldown are the caller's to test.
    bool ShowVideoReward(AdAction onUserEarnedReward, AdAction onAdClosed = {}, AdAction onShowFail = {});
    // Ends once, closed or failed. It is a success as soon as it is seen.
    void ShowInterstitial(AdAction onSuccess, AdAction onAdClosed, AdAction onShowFail);
    // From a request to its end. Timers that would take a watch button away wait for that.
    static bool IsAdRunning();

    // --- When the next interstitial is due ---
    static std::int64_t GetLastAdsFullWatchedTimestamp();
    static void SetAdsFullTimeStampAfterWatchingAdsFull();
    static void SetAdsFullTimeStampAfterWatchingAdsReward();

    // An advertisement may have turned the screen: lays the interface out anew, two seconds later.
    static void ForceUpdateSafeAreas();

    void OnCreated() override;
    void OnPause(bool paused) override;

private:
    void BeginAd();
    // For the end of a request: runs the action, then gives the game back, also when the action throws.
    AdAction Ending(AdAction action, AdAction afterwards = {});
    void CountInterstitial(const AdAction& onSuccess);
    void SaveAdsData();
    Routine ForgetOtherDays();
    Routine FollowInhouseSwitch();

    AdsDataCollection adsDataCollection;
    bool hasUnsavedVideo = false;
    bool isAdRunning = false;
    std::int64_t waited = 0;  // for the next interstitial, when the game was left
    Subscription untilShown;
    DESCRIBE(AdsController, VyrAdManager)
};
