// Controls the scene "SampleAdsScene": two buttons show in-house ads, and a text shows the play time counted by the backend client.
#pragma once

#include "runtime/ui/Text.h"

class TestAdsController : public Component {
public:
    void ShowInterstitial();
    void ShowVideoAds();

    void OnFirstFrame() override;

private:
    Routine ShowTime();

    Handle<Text> textTime;
    DESCRIBE(TestAdsController, Component, textTime, ShowInterstitial, ShowVideoAds)
};
