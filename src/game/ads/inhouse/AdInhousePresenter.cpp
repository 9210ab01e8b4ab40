/*
 * The three public methods differ only in their spawn function and issue name; Show does the
 * shared work. It takes the ad from the model, announces it, runs spawn, then reports the showing
 * and requests a replacement. A missing ad and an exception while opening both raise failure
 * events, call onShowFail and return false.
 */
#include "game/ads/inhouse/AdInhousePresenter.h"

#include "game/ads/requests/AdsEvents.h"
#include "game/ads/requests/VyrAdManagerTracking.h"
#include "runtime/app/Desktop.h"

namespace {
constexpr const char* inhouseModule = "AdInhouse";
using Action = ActionAdsData::AdsActionType;
}

bool AdInhousePresenter::ShowVideoAds(VyrAdsType type, AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    const auto spawn = [&](const VyrAdsData& ad) {
        view.SpawnVideoAds(ad, onUserEarnedReward, onAdClosed);
        // Raised after the screen has opened, so an ad that fails to open is not announced as
        // shown here.
        AdsEvents::RaiseAdShown(inhouseModule, ad.type);
    };
    return Show(type, VyrAdManagerTracking::InhouseRewardVideoEx, spawn, onShowFail);
}

bool AdInhousePresenter::ShowInterstitial(VyrAdsType type, AdAction onAdClosed, AdAction onShowFail) {
    const auto spawn = [&](const VyrAdsData& ad) {
        view.SpawnInterstitial(ad, onAdClosed);
        AdsEvents::RaiseAdShown(inhouseModule, ad.type);
    };
    return Show(type, VyrAdManagerTracking::InhouseInterstitialEx, spawn, onShowFail);
}

bool AdInhousePresenter::ShowIconAd(VyrAdsType type) {
    // Nothing to open, as the caller displays the ad; only the reports and the next request are
    // needed.
    return Show(type, VyrAdManagerTracking::InhouseIconEx, [](const VyrAdsData&) {}, {});
}

bool AdInhousePresenter::Show(VyrAdsType type, std::string_view issue, const std::function<void(const VyrAdsData&)>& spawn,
                              const AdAction& onShowFail) {
    const VyrAdsStore::Slot ad = GetAdsData(type);
    if (!ad) {
        HandleLoadFail(type);
        CallIfGiven(onShowFail);
        return false;
    }
    try {
        OnAdOpenedEvent->Invoke(*ad);
        spawn(*ad);
    } catch (const std::exception& error) {
        VyrAdManagerTracking::CounterLog(issue);
        OnAdOpenFailEvent->Invoke(*ad, error);
        AdsEvents::RaiseAdFailed(inhouseModule, ad->type, error);
        CallIfGiven(onShowFail);
        return false;
    }
    VyrAds::ActionAds(Action::Show, ad->type, ad->id);
    // Comes last and only after a success, because loading clears the slot. After a failed
    // opening, the ad stays in stock.
    LoadAds(type);
    return true;
}

void AdInhousePresenter::HandleLoadFail(VyrAdsType type) {
    static constexpr std::array names{
        "Icon", "Banner", "Square", "AdFullPortrait", "AdFullLandscape", "VideoAdPortrait", "VideoAdLandscape"};
    // Type values start at 1: value 1 gives index 0, "Icon". Value 0 wraps to a huge index, fails
    // the size check and is printed as a number.
    const std::size_t index = std::size_t(type) - 1;
    const GameError error("Load Ad " + (index < names.size() ? names[index] : std::to_string(int(type))) + " failed");
    OnAdLoadFailEvent->Invoke(error);
    AdsEvents::RaiseAdFailed(inhouseModule, type, error);
}

void AdInhousePresenter::HandleAdClicked(const VyrAdsData& ad) {
    VyrAds::ActionAds(Action::Click, ad.type, ad.id);
    OnAdClickEvent->Invoke(ad);
    // The tap has been reported by now, even if the address is refused and no page opens.
    if (Http::IsAllowed(ad.urlRedirect)) Desktop::OpenPage(ad.urlRedirect);
}
