// The scene "SampleAdsScene": two buttons show the maker's own advertisements, beside the backend's count of the time played.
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
