// Says whether an advertisement can be shown, and asks for one. At its first use it puts the sources together: the
// maker's own, and every other one that it finds on its object and below.
#pragma once

#include "game/ads/requests/IAdsInterface.h"
#include "runtime/scene/Component.h"

class AdInhouseController;
class AdOuthousePresenter;
class AdsCoordinator;

class VyrAdManager : public Component {
public:
    void EnsureInitialized();
    void AddAdOutHouseController(Handle<IAdsInterface> controller);

    bool IsRewardVideoAdsReady();
    bool IsInterstitialReady();
    virtual bool CanShowAds([[maybe_unused]] std::string_view adsName) { return true; }

    // A request too soon after the last one of its kind is throttled, and that is all that it hears.
    void ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail = {}, AdAction onThrottled = {});
    void ShowInterstitial(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail = {}, AdAction onThrottled = {});

    void OnFirstFrame() override { EnsureInitialized(); }

protected:
    // From now on only other people's advertisements are shown.
    void WithdrawInhouseSource();

private:
    static bool TryConsumeAdShowCooldown(double& lastRequest, float minSeconds, const AdAction& onThrottled, std::string_view label);
    void Assemble();

    Handle<AdInhouseController> adInhouseController;  // optional
    float minSecondsBetweenVideoAdShows = 2;
    float minSecondsBetweenInterstitialAdShows = 2;
    std::shared_ptr<AdOuthousePresenter> presenter;
    Handle<AdsCoordinator> coordinator;
    bool isInitialized = false;
    double lastVideoAdShowRequestRealtime = -std::numeric_limits<double>::infinity();
    double lastInterstitialAdShowRequestRealtime = -std::numeric_limits<double>::infinity();
    DESCRIBE(VyrAdManager, Component, adInhouseController, minSecondsBetweenVideoAdShows, minSecondsBetweenInterstitialAdShows)
};
