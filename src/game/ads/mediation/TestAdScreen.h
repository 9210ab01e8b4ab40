// Ad of the test network, with a countdown, a link, and a close button that works from the start. If the player
// closes a video before its end, there is no reward.
#pragma once

#include "game/ads/AdCountdown.h"
#include "game/shell/platform/SystemDialog.h"
#include "services/TestNetwork.h"

class TestAdScreen : public SystemDialog {
public:
    // Makes the test network show its ads in this window.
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
    DESCRIBE(TestAdScreen, SystemDialog, countdown, status, earned, OnClickLink, OnClickClose)
};
