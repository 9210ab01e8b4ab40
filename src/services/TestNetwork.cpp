/*
 * Simulates the life of an advertisement. Load fetches one and, after its loading time, Take
 * stores it with an expiry time and reports the result. Show removes it from the store and passes
 * it to Display on a delayed call, which presents it and raises the events. Format and unit
 * together form the key, so each pair holds at most one advertisement.
 */
#include "services/TestNetwork.h"

#include "runtime/base/Clock.h"
#include "services/Service.h"

static AdInfo InfoOf(AdFormat format, const std::string& unit, const std::optional<TestAd>& ad) {
    // Indexed by the value of AdFormat, so the order must match that enum.
    static constexpr std::array formats{"REWARDED", "INTER", "BANNER", "MREC"};
    return {ad ? ad->revenue : 0, ad ? ad->network : "", unit, formats[std::size_t(format)], ""};
}

void TestNetwork::Load(AdFormat format, const std::string& unit) {
    Fetch(format, unit, [self = Handle(this), format, unit](std::optional<TestAd> ad) {
        // The answer may come after this object is gone, hence the check of `self`. A missing
        // advertisement is reported without a loading time.
        if (self) self->DelayInvoke([=] { self->Take(format, unit, ad); }, ad ? ad->loadSeconds : 0);
    });
}

void TestNetwork::Take(AdFormat format, const std::string& unit, const std::optional<TestAd>& ad) {
    // Replaces an earlier advertisement of the unit. The time counts from here, not from the
    // request: taken at second 100 and kept for 3600, it is ready until just before 3700.
    if (ad) loaded[{format, unit}] = {*ad, Clock::SteadySeconds() + ad->keepsSeconds};
    (ad ? On(format).onLoaded : On(format).onLoadFailed)(unit, InfoOf(format, unit, ad));
}

bool TestNetwork::IsReady(AdFormat format, const std::string& unit) const {
    const auto found = loaded.find({format, unit});
    return found != loaded.end() && Clock::SteadySeconds() < found->second.until;
}

void TestNetwork::Show(AdFormat format, const std::string& unit) {
    std::optional<TestAd> ad;
    if (IsReady(format, unit)) ad = loaded[{format, unit}].ad;
    // An advertisement is used up by one Show, even if it has expired or then fails to display.
    // `ad` stays empty if none was ready, which Display reports as a failure.
    loaded.erase({format, unit});
    DelayInvoke([=, this] { Display(format, unit, ad); });
}

void TestNetwork::Display(AdFormat format, const std::string& unit, const std::optional<TestAd>& ad) {
    const AdInfo info = InfoOf(format, unit, ad);
    Events& on = On(format);
    TestAdDisplay* display = Service<TestAdDisplay>::Find();
    if (!ad || ad->failsToDisplay || !display) return on.onDisplayFailed(unit, info);

    // The viewer calls these after Display has returned, so `unit` and `info` are copied; only the
    // event itself is referenced.
    const auto tell = [&](Events::Step& step) { return [&step, unit, info] { step(unit, info); }; };
    TestAdDisplay::Viewer viewer{.clicked = tell(on.onClicked), .watched = [] {}, .closed = tell(on.onHidden)};
    if (format == AdFormat::Rewarded) viewer.watched = tell(on.onRewardReceived);
    display->Present(format, *ad, std::move(viewer));
    on.onDisplayed(unit, info);
    // Reached only after a successful display, so failed ones are neither counted nor paid.
    CountImpression(info);
    on.onRevenuePaid(unit, info);
}
