/*
 * Entry point for showing ads. It builds the presenter and the coordinator on first use, answers
 * whether an ad is ready, and sends requests that pass the cooldown out as events. The coordinator
 * listens to those events, so it must exist before the first request, which is why each public
 * method first calls EnsureInitialized. Manager and coordinator share one presenter, so sources
 * added later are seen by both.
 */
#include "game/ads/requests/VyrAdManager.h"

#include "game/ads/inhouse/AdInhouseController.h"
#include "game/ads/requests/AdsCoordinator.h"
#include "game/ads/requests/AdsEvents.h"
#include "game/ads/requests/VyrAdManagerTracking.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"

REGISTER(VyrAdManager)

void VyrAdManager::EnsureInitialized() {
    if (isInitialized) return;
    try {
        Assemble();
    } catch (const std::exception& error) {
        VyrAdManagerTracking::Report(VyrAdManagerTracking::MgrInitEx, "[VyrAdManager] EnsureInitialized: ", error);
        // isInitialized stays false, so the next call assembles everything again, and the current
        // caller gets the exception.
        throw;
    }
    isInitialized = true;
}

void VyrAdManager::Assemble() {
    presenter = std::make_shared<AdOuthousePresenter>();
    coordinator = Get<AdsCoordinator>();
    if (!coordinator) coordinator = &Object().Add<AdsCoordinator>();
    coordinator->Bind(adInhouseController ? &adInhouseController->GetPresenter() : nullptr, presenter);
    // The in-house controller can turn up among the children too. It is skipped, as it is already
    // bound as the in-house source and would otherwise be asked as an outside one as well.
    for (const Handle<IAdsInterface>& source : Object().GetAllInChildren<IAdsInterface>())
        if (!dynamic_cast<AdInhouseController*>(source.Peek())) presenter->AddAdOutHouseController(source);
}

void VyrAdManager::AddAdOutHouseController(Handle<IAdsInterface> controller) {
    EnsureInitialized();
    presenter->AddAdOutHouseController(controller);
}

void VyrAdManager::WithdrawInhouseSource() {
    // Must come first: if assembling happened later, it would bind the in-house source again.
    EnsureInitialized();
    coordinator->Bind({}, presenter);
}

bool VyrAdManager::IsRewardVideoAdsReady() {
    EnsureInitialized();
    return coordinator &&
           VyrAdManagerTracking::Try(VyrAdManagerTracking::MgrIsRewardVideoReadyEx, "[VyrAdManager] IsRewardVideoAdsReady: ", [this] {
               const Handle<IAdInhousePresenter> inhouse = coordinator->GetInhousePresenter();
               return (inhouse && inhouse->IsVideoRewardAdsReady()) || presenter->IsVideoRewardAdsReady();
           });
}

bool VyrAdManager::IsInterstitialReady() {
    EnsureInitialized();
    return coordinator &&
           VyrAdManagerTracking::Try(VyrAdManagerTracking::MgrIsInterstitialReadyEx, "[VyrAdManager] IsInterstitialReady: ", [this] {
               const Handle<IAdInhousePresenter> inhouse = coordinator->GetInhousePresenter();
               return (inhouse && inhouse->IsInterstitialAdsReady()) || presenter->IsInterstitialAdsReady();
           });
}

void VyrAdManager::ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail, AdAction onThrottled) {
    EnsureInitialized();
    if (TryConsumeAdShowCooldown(lastVideoAdShowRequestRealtime, minSecondsBetweenVideoAdShows, onThrottled, "Video reward"))
        AdsEvents::RaiseVideoAdRequested(onUserEarnedReward, onAdClosed, onShowFail);
}

void VyrAdManager::ShowInterstitial(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail, AdAction onThrottled) {
    EnsureInitialized();
    if (TryConsumeAdShowCooldown(lastInterstitialAdShowRequestRealtime, minSecondsBetweenInterstitialAdShows, onThrottled, "Interstitial"))
        AdsEvents::RaiseInterstitialRequested(onShowCompleted, onAdClosed, onShowFail);
}

bool VyrAdManager::TryConsumeAdShowCooldown(double& lastRequest, float minSeconds, const AdAction& onThrottled, std::string_view label) {
    const double now = Clock::RealSeconds();
    if (now - lastRequest >= minSeconds) {
        lastRequest = now;
        return true;
    }
    LogWarning(Format("Spam click blocked! Vui lòng đợi {0} giây để thao tác tiếp. [{1}]", {ToText(minSeconds), std::string(label)}));
    CallIfGiven(onThrottled);
    return false;
}
