/*
 * Subscribes one object per run to the mediation's events and forwards them to VyrAdTracking under
 * a fixed platform. Requests to load or show an advertisement are not taken from events: callers
 * report them through LoadAd and ShowAd. Full-screen formats also keep a click flag each, while
 * inline formats report every click.
 */
#include "game/online/partners/VyrMaxTracking.h"

#include "backend/VyrAdTracking.h"

namespace {
PerRun<VyrMaxTracking> maxTracking;

// Builds an event handler that fills in platform and type and drops the AdInfo. A step that needs
// the AdInfo, such as the revenue, has to have its own lambda.
auto Reporting(void (*step)(AdPlatform, AdType, const std::string&), AdType type) {
    return [=](const std::string& unit, const AdInfo&) { step(AdPlatform::Applovin, type, unit); };
}
}

// The dereference is the whole work: it brings the object into being, and its constructor
// subscribes.
void VyrMaxTracking::Initialize() { static_cast<void>(*maxTracking); }
void VyrMaxTracking::LoadAd(AdType type, const std::string& unit) { VyrAdTracking::LoadAd(AdPlatform::Applovin, type, unit); }
void VyrMaxTracking::ShowAd(AdType type, const std::string& unit) { VyrAdTracking::OnAdShow(AdPlatform::Applovin, type, unit); }

VyrMaxTracking::VyrMaxTracking() {
    TrackFullScreen(AdFormat::Rewarded, AdType::videoReward, isRewardedVideoClicked);
    TrackFullScreen(AdFormat::Interstitial, AdType::interstitial, isIntersitialClicked);
    TrackInline(AdFormat::Banner, AdType::banner);
    TrackInline(AdFormat::MREC, AdType::MREC);
}

void VyrMaxTracking::TrackFullScreen(AdFormat format, AdType type, bool& isClicked) {
    Mediation::Events& on = Mediation::On(format);
    // Each of these steps makes the next click count again. Click, click, hidden, click reports
    // two clicks. The flag is captured by reference, so it must be a member that lives as long as
    // the subscriptions, not a local variable.
    for (auto* step : {&on.onLoaded, &on.onDisplayed, &on.onDisplayFailed, &on.onHidden})
        step->Add(this, [&isClicked](const std::string&, const AdInfo&) { isClicked = false; });
    on.onDisplayed.Add(this, Reporting(VyrAdTracking::OnAdShowSuccess, type));
    on.onDisplayFailed.Add(this, Reporting(VyrAdTracking::OnAdShowFailed, type));
    on.onHidden.Add(this, Reporting(VyrAdTracking::OnAdHidden, type));
    on.onClicked.Add(this, [&isClicked, type](const std::string& unit, const AdInfo&) {
        // The exchange sets the flag and returns its old value, so a second click finds true and
        // is not reported.
        if (!std::exchange(isClicked, true)) VyrAdTracking::OnAdClick(AdPlatform::Applovin, type, unit);
    });
    TrackLoadsAndRevenue(format, type);
}

// Banners do not report when they are displayed. They are paid when they are seen, so the revenue event is used.
void VyrMaxTracking::TrackInline(AdFormat format, AdType type) {
    Mediation::On(format).onClicked.Add(this, Reporting(VyrAdTracking::OnAdClick, type));
    // This event gets two handlers: this one reports the display, the one added in
    // TrackLoadsAndRevenue reports the amount.
    Mediation::On(format).onRevenuePaid.Add(this, Reporting(VyrAdTracking::OnAdShowSuccess, type));
    TrackLoadsAndRevenue(format, type);
}

void VyrMaxTracking::TrackLoadsAndRevenue(AdFormat format, AdType type) {
    Mediation::Events& on = Mediation::On(format);
    on.onLoaded.Add(this, Reporting(VyrAdTracking::OnAdLoaded, type));
    on.onLoadFailed.Add(this, Reporting(VyrAdTracking::OnAdLoadFailed, type));
    on.onRevenuePaid.Add(this, [type](const std::string& unit, const AdInfo& info) {
        VyrAdTracking::OnAdRevenuePaid(AdPlatform::Applovin, type, unit, info.revenue);
    });
}
