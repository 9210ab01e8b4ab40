// The texts and buttons of the scene "MainSampleScene".
#pragma once

#include "runtime/ui/Button.h"
#include "runtime/ui/Text.h"

// Only holds handles: MainSampleController fills the texts and listens to the buttons.
class MainGameUI : public Component {
public:
    Handle<Text> txtLoginStatus, txtUpdateMessage, txtDeviceId, txtOS, txtVersion, txtPackageName, txtSdkVersion, txtIAPRevenue, txtLog;
    // The controller adds its listeners without checking these handles, so all three must be set
    // before its first frame.
    Handle<Button> btnAdsInhouse, btnLeaderboard, btnNotification;
    DESCRIBE(MainGameUI, Component, txtLoginStatus, txtUpdateMessage, txtDeviceId, txtOS, txtVersion, txtPackageName, txtSdkVersion,
             txtIAPRevenue, txtLog, btnAdsInhouse, btnLeaderboard, btnNotification)
};
