// Shows in-house ads, reports that they were shown, and requests the next ones.
#pragma once

#include "game/ads/inhouse/AdInhouseModel.h"
#include "game/ads/requests/IAdInhousePresenter.h"

// Opens the screens of in-house ads.
class IAdInhouseView {
public:
    virtual ~IAdInhouseView() = default;
    virtual void SpawnVideoAds(const VyrAdsData& ad, AdAction onUserEarnedReward, AdAction onAdClosed) = 0;
    virtual void SpawnInterstitial(const VyrAdsData& ad, AdAction onAdClosed) = 0;
};

class AdInhousePresenter : public IAdInhousePresenter, public Referable {
public:
    explicit AdInhousePresenter(IAdInhouseView& view) : view(view) {}

    static inline PerRun<Event<VyrAdsData>> OnAdOpenedEvent, OnAdClickEvent, OnAdCloseEvent;
    static inline PerRun<Event<VyrAdsData, const std::exception&>> OnAdOpenFailEvent;
    static inline PerRun<Event<const std::exception&>> OnAdLoadFailEvent;

    AdInhouseModel& Model() { return model; }
    VyrAdsStore::Slot GetAdsData(VyrAdsType type) const { return model.GetAdsData(type); }
    bool HasInStock(VyrAdsType type) const override { return GetAdsData(type).has_value(); }
    void LoadAds(VyrAdsType type) override { model.LoadAds(type); }

    // False without a network connection, even if an ad is loaded.
    bool IsVideoRewardAdsReady() const override { return IsReady(VyrAdsType::VideoAdPortrait); }
    bool IsInterstitialAdsReady() const override { return IsReady(VyrAdsType::AdFullPortrait); }
    bool IsBannerAdsReady() const { return IsReady(VyrAdsType::Banner); }

    bool ShowVideoAds(VyrAdsType type, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) override;
    bool ShowInterstitial(VyrAdsType type, AdAction onAdClosed, AdAction onShowFail) override;
    // Reports an icon, banner or square ad as shown. The caller displays it.
    bool ShowIconAd(VyrAdsType type);

    // Reports the tap, and opens the page of the advertised game.
    static void HandleAdClicked(const VyrAdsData& ad);

private:
    bool IsReady(VyrAdsType type) const { return Http::IsReachable() && HasInStock(type); }
    bool Show(VyrAdsType type, std::string_view issue, const std::function<void(const VyrAdsData&)>& spawn, const AdAction& onShowFail);
    static void HandleLoadFail(VyrAdsType type);

    IAdInhouseView& view;
    AdInhouseModel model;
};
