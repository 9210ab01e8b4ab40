// An advertisement of the test network: a countdown, a link, and a close button that is there from the start. Who closes a
// video before its end goes without the reward.
#pragma once

#include "game/ads/AdCountdown.h"
#include "game/shell/platform/PlatformWindow.h"
#include "services/TestNetwork.h"

class TestAdScreen : public PlatformWindow {
public:
    // From now on the test network shows its advertisements this way.
    static void ServeTestNetwork();

    void Play(AdFormat format, const TestAd& ad, TestAdDisplay::Viewer newViewer);
    void OnClickLink();
    void OnClickClose();

private:
    Routine Watch(int seconds, bool isRewarded);

    Handle<AdCountdown> countdown;
    Handle<Text> status;
    Handle<SceneObject> earned;
    TestAdDisplay::Viewer viewer;
    std::string link;
    DESCRIBE(TestAdScreen, PlatformWindow, countdown, status, earned, OnClickLink, OnClickClose)
};
