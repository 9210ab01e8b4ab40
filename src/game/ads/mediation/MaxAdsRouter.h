// Source of mediated ads. Reads ad units and configuration from the packaged settings, the last run and the backend.
// Then it chooses a controller, configures it once, and forwards the mediation's events to it.
#pragma once

#include "game/ads/mediation/MaxUnitsController.h"
#include "runtime/scene/Component.h"

class MaxAdsRouter : public Component, public IAdsInterface {
public:
    void LoadRewardedVideo() override;
    // Tests the pointer directly instead of calling HasController, so asking too early returns
    // false without reporting a problem.
    bool IsVideoRewardAdsReady() override { return controller && controller->IsReady(AdFormat::Rewarded); }
    void ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) override;
    void LoadInterstitial() override;
    bool IsInterstitialAdsReady() override { return controller && controller->IsReady(AdFormat::Interstitial); }
    void ShowInterstitial(AdAction onAdClosed, AdAction onShowFail) override;

    bool IsAutoLoadRewardVideo() const { return units.rewarded.autoLoad; }
    bool IsAutoLoadInterstitial() const { return units.interstitial.autoLoad; }
    // Covers both formats together, and ReleaseMarkAdClick clears both marks. Read it before
    // releasing, since the release does not tell which format was clicked.
    bool IsRewardOrInterClicked() const { return isClicked.rewarded || isClicked.interstitial; }
    void ReleaseMarkAdClick() { isClicked = {}; }
    const std::string& GetDefaultRewardVideoAdUnitId() const { return units.rewarded.defaultId; }
    const std::string& GetDefaultInterstitialAdUnitId() const { return units.interstitial.defaultId; }

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    // Called once the controller is configured and automatic loading has been started.
    virtual void OnMaxSdkInitializedEventSuccess(const SdkConfiguration&) {}
    // Data about the player, for the reports about paid ads.
    virtual std::string GetTargetLevel() const = 0;
    virtual std::string GetGroup() const = 0;
    virtual std::string GetSubGroup() const = 0;
    virtual std::string GetUserType() const = 0;

private:
    struct Units {
        // Comes from the packaged settings until the backend lists units for the format; empty if
        // neither source supplied one.
        std::string defaultId;
        std::vector<std::string> listed;  // in the backend's order
        bool autoLoad = true;
    };

    void ListenToMediation(AdFormat format);
    void LogImpression(const std::string& unit, const AdInfo& info);
    // Reports a missing controller as a side effect, so it suits calls that cannot go on without
    // one.
    bool HasController() const;

    void GetAdUnitIdFromVyrSettings();
    void LoadCachedMaxConfig();
    void LoadVyrConfig();
    void OnConfig(ConfigResponse config);
    void LoadConfig(const std::string& configData);
    void ApplyConfig(MaxConfig config);
    void InitAdUnitIdFromVyrServer();
    void TakeAdUnitIds(const VyrApp::AdUnitIds& ids);

    Routine WaitAndLoadAds();
    void CreateController();
    void ConfigureController();
    void StartLoading(AdFormat format);
    void SendMaxInfo() const;

    // Null until OnFirstFrame, and replaced at most once after that, in CreateController.
    std::unique_ptr<MaxUnitsController> controller;
    PerFormat<Units> units;
    PerFormat<bool> isClicked;
    // Replaced as a whole by each applied configuration, and given to the controller in
    // ConfigureController.
    MaxConfig maxConfig;
    float delayTimeoutSecond = 5;
    // True once the request has ended, whether or not it brought any IDs. WaitAndLoadAds stops
    // waiting early only when this flag and the next one are both set.
    bool getAdUnitIdFromServerFinish = false;
    bool loadConfigFromServerFinish = false;
};
