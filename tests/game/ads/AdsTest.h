// Base of the ad tests: the game with a watch button named "Offer", which counts rewards and closed ads.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/ui/Button.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

class AdsTest : public WithAds<GameTest> {
protected:
    static AdsController& Ads() { return *AdsController::Instance(); }

    void PlaceButton(std::string adsName) {
        SceneObject& object = *Instantiate(Template::Load("kit/WatchAdButton"), &UIHolder::Instance()->Object());
        object.name = "Offer";
        button = object.Get<ButtonWatchAds>();
        button->adsName = std::move(adsName);
        button->CheckStatus();
        button->onCompleteWatchAds.Add(&object, [this] { ++rewards; });
        button->onCloseAds.Add(&object, [this] { ++closings; });
        Step();
    }

    void CollectRewards() {
        Await("RewardPanel/Panel/Collect");
        Tap("RewardPanel/Panel/Collect");
        AwaitGone("RewardPanel");
    }

    Handle<ButtonWatchAds> button;
    int rewards = 0, closings = 0;
};
