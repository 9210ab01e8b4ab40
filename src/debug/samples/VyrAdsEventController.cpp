/*
 * Subscribes once, on the first frame, to five events of the in-house ads and writes each to the
 * log, normal ones as information and failures as errors. The listeners keep no state.
 */
#include "debug/samples/VyrAdsEventController.h"

#include "game/ads/inhouse/AdInhousePresenter.h"

REGISTER(VyrAdsEventController)

void VyrAdsEventController::OnFirstFrame() {
    using Source = AdInhousePresenter;
    Source::OnAdClickEvent->Add(this, [](const VyrAdsData& ad) { LogInfo("Click Ad: " + ToJson(ad)); });
    Source::OnAdOpenedEvent->Add(this, [](const VyrAdsData& ad) { LogInfo("Opened Ad: " + ToJson(ad)); });
    Source::OnAdCloseEvent->Add(this, [](const VyrAdsData& ad) { LogInfo("Close Ad: " + ToJson(ad)); });
    // This event brings only the error, so the log line cannot name an ad, unlike a failure to
    // open.
    Source::OnAdLoadFailEvent->Add(this, [](const std::exception& error) { LogError(error.what()); });
    Source::OnAdOpenFailEvent->Add(
        this, [](const VyrAdsData& ad, const std::exception& error) { LogError("Open Ad " + ad.fileName + " fail: " + error.what()); });
}
