// Marks a resource that is paid with a video. What it gives is set remotely and written on it; harvested, it only hides
// until its placement comes back on another day.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/core/CountObject.h"
#include "runtime/ui/Text.h"

class MineralAds : public Component {
public:
    const std::string& AdsName() const { return adsName; }
    // Of each item that it gives, whatever the catalogue says.
    int RewardAmount() const;
    bool IsCoolingDown() const;
    static CountObject Price();  // a video, or the player's ticket
    // Its button's completion is wired to the harvest.
    void Watch() { Object().GetInChildren<ButtonWatchAds>(true)->OnClick(); }

    void OnCreated() override { Object().GetInChildren<ButtonWatchAds>(true)->adsName = adsName; }
    void OnFirstFrame() override { textReward->SetText("+" + std::to_string(RewardAmount())); }

private:
    std::string adsName;  // its placement
    Handle<Text> textReward;
    DESCRIBE(MineralAds, Component, adsName, textReward)
};
