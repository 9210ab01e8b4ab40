// Checks whether an ad can be shown, and requests one. On first use, it collects the sources: in-house ads, and every
// IAdsInterface on its object and its children.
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

    // If a request follows the last one of the same type too soon, only `onThrottled` is called.
    void ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail = {}, AdAction onThrottled = {});
    void ShowInterstitial(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail = {}, AdAction onThrottled = {});

    void OnFirstFrame() override { EnsureInitialized(); }

protected:
    // Stops using in-house ads.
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
