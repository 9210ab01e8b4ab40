// One milestone in the popup of a milestone event, such as a star or a parcel. A line connects it with the previous one.
#pragma once

#include "game/liveops/milestones/MilestoneEvent.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MilestoneElement : public Component {
public:
    // `heights` are those of the previous milestone (x) and of this one (y), above the middle of the row.
    void SetupData(const MilestoneConfig& config, Vector2 heights, std::function<void(MilestoneElement&)> onClick);
    void Show(bool isClaimed, bool isClaimable, bool isReached);
    void OnClick() { onTap(*this); }

    const CountObject& Reward() const { return reward; }
    SceneObject& Face() const { return *face; }
    // Returns a text such as "x3". A box of tools is always "x1", because its count is its value in gems.
    static std::string Quantity(const CountObject& reward);

private:
    Handle<SceneObject> face;      // the picture; placed at the milestone's height
    Handle<SceneObject> progress;  // the line from the previous milestone
    Handle<Image> iconReward;
    Handle<Text> textQuantity;
    Handle<SceneObject> tick, highLight, lit;
    CountObject reward;
    std::function<void(MilestoneElement&)> onTap;
    DESCRIBE(MilestoneElement, Component, face, progress, iconReward, textQuantity, tick, highLight, lit, OnClick)
};
