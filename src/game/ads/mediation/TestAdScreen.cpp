/*
 * Shows a test ad in a dialog and reports to the viewer what the player does. Play stores the
 * viewer and starts the countdown, whose end reports the ad as watched.
 */
#include "game/ads/mediation/TestAdScreen.h"

#include "runtime/app/Desktop.h"
#include "runtime/base/Http.h"
#include "services/Service.h"

REGISTER(TestAdScreen)

namespace {
class TestAdWindows : public TestAdDisplay {
    void Present(AdFormat format, const TestAd& ad, Viewer viewer) override {
        SystemDialog::Open<TestAdScreen>("ads/TestAd")->Play(format, ad, std::move(viewer));
    }
};
}

void TestAdScreen::ServeTestNetwork() { Service<TestAdDisplay>::Use(std::make_unique<TestAdWindows>()); }

void TestAdScreen::Play(AdFormat format, const TestAd& ad, TestAdDisplay::Viewer newViewer) {
    viewer = std::move(newViewer);
    link = ad.link;
    StartRoutine(Watch(ad.watchSeconds, format == AdFormat::Rewarded));
}

Routine TestAdScreen::Watch(int seconds, bool isRewarded) {
    status->SetKey(isRewarded ? "test_ad_watch" : "test_ad_break");
    co_await countdown->Count(float(seconds));
    status->SetKey(isRewarded ? "test_ad_earned" : "test_ad_over");
    earned->SetActive(true);
    // Reached only when the countdown has run to its end.
    viewer.watched();
}

void TestAdScreen::OnClickLink() {
    // The click counts even if the link may not be opened.
    viewer.clicked();
    if (Http::IsAllowed(link)) Desktop::OpenPage(link);
}

void TestAdScreen::OnClickClose() {
    // If the dialog does not close, the countdown goes on and nothing is reported.
    if (!Close()) return;
    // Stopped before the report, so that "watched" cannot follow "closed".
    StopAllRoutines();
    viewer.closed();
}
