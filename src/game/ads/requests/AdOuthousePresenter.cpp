/*
 * Keeps a list of outside ad sources and passes each request to one that reports itself ready.
 * Sources are asked in the order in which they were added, and one that throws while being asked
 * counts as not ready. A video moves on to the next source after an exception, while an
 * interstitial is tried with one source only.
 */
#include "game/ads/requests/AdOuthousePresenter.h"

#include "game/ads/requests/VyrAdManagerTracking.h"

namespace {
using Issues = VyrAdManagerTracking;

bool HasVideo(const Handle<IAdsInterface>& source) {
    return source && Issues::Try(Issues::OutIsRewardVideoReadyEx,
                                 "[AdOuthousePresenter] IsVideoRewardAdsReady: ", [&] { return source->IsVideoRewardAdsReady(); });
}

bool HasInterstitial(const Handle<IAdsInterface>& source) {
    return source && Issues::Try(Issues::OutIsInterstitialReadyEx,
                                 "[AdOuthousePresenter] IsInterstitialAdsReady: ", [&] { return source->IsInterstitialAdsReady(); });
}
}

void AdOuthousePresenter::AddAdOutHouseController(Handle<IAdsInterface> controller) {
    // Empty handles and sources already in the list are ignored, so no source is asked twice for
    // one request.
    if (controller && std::ranges::find(outHouseControllers, controller) == outHouseControllers.end())
        outHouseControllers.push_back(controller);
}

bool AdOuthousePresenter::IsVideoRewardAdsReady() const { return std::ranges::any_of(outHouseControllers, HasVideo); }
bool AdOuthousePresenter::IsInterstitialAdsReady() const { return std::ranges::any_of(outHouseControllers, HasInterstitial); }

bool AdOuthousePresenter::ShowVideoAds(const AdAction& onUserEarnedReward, const AdAction& onAdClosed, const AdAction& onShowFail) const {
    // Loops over a copy, because a callback run by a source may add another source, which could
    // invalidate iterators into the member vector.
    for (const Handle<IAdsInterface>& source : std::vector(outHouseControllers)) {
        if (!HasVideo(source)) continue;
        try {
            source->ShowVideoAds(onUserEarnedReward, onAdClosed, onShowFail);
            // True means only that the source took the call without throwing. It may still report
            // a failure later through onShowFail.
            return true;
        } catch (const std::exception& error) {
            Issues::Report(Issues::OutRewardVideoShowEx, "ShowVideoAds Exception: ", error);
            CallIfGiven(onShowFail);
        }
    }
    // Reached when no source took the request. With two ready sources that both throw, onShowFail
    // runs three times, twice in the loop and once here, so the caller must cope with repeated
    // calls.
    CallIfGiven(onShowFail);
    return false;
}

bool AdOuthousePresenter::ShowInterstitial(const AdAction& onShowCompleted, const AdAction& onAdClosed, const AdAction& onShowFail) const {
    const auto source = std::ranges::find_if(outHouseControllers, HasInterstitial);
    const auto show = [&] {
        (*source)->ShowInterstitial(onAdClosed, onShowFail);
        return true;
    };
    if (source == outHouseControllers.end() || !Issues::Try(Issues::OutInterstitialSdkShowEx, "Hàm Show SDK bị crash: ", show)) {
        CallIfGiven(onShowFail);
        return false;
    }
    // The ad has already been handed to the source here, so an exception from the caller's own
    // callback is reported separately and does not turn the result into a failure.
    try {
        CallIfGiven(onShowCompleted);
    } catch (const std::exception& error) {
        Issues::Report(Issues::OutInterstitialOnCompletedEx, "Lỗi logic sau khi Show (OnShowCompleted): ", error);
    }
    return true;
}
