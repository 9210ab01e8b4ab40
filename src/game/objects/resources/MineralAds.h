// Marks a resource whose price is an ad video. The amount of its reward comes from the remote configuration and is shown on it. After
// the harvest it is only hidden, and it returns on another day (AdsMineralRespawn).
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/core/CountObject.h"
#include "runtime/ui/Text.h"

class MineralAds : public Component {
public:
    const std::string& AdsName() const { return adsName; }
    // The amount of each reward item. Overrides the catalogue.
    int RewardAmount() const;
    bool IsCoolingDown() const;
    static CountObject Price();  // a video, or a ticket if the player has one
    // Starts the video. The template wires the end of the video to the harvest.
    void Watch() { Object().GetInChildren<ButtonWatchAds>(true)->OnClick(); }

    void OnCreated() override { Object().GetInChildren<ButtonWatchAds>(true)->adsName = adsName; }
    void OnFirstFrame() override { textReward->SetText("+" + std::to_string(RewardAmount())); }

private:
    std::string adsName;  // ad placement
    Handle<Text> textReward;
    DESCRIBE(MineralAds, Component, adsName, textReward)
};
