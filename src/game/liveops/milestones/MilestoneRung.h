// One rung of a ladder of prizes: a star in the night sky, a parcel on the belt. A line leads to it from the one before.
#pragma once

#include "game/liveops/milestones/MilestoneEvent.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MilestoneRung : public Component {
public:
    // `heights` of the rung before and of this one, above the middle of their row.
    void SetupData(const MilestoneConfig& config, Vector2 heights, std::function<void(MilestoneRung&)> onClick);
    void Show(bool isClaimed, bool isClaimable, bool isReached);
    void OnClick() { onTap(*this); }

    const CountObject& Reward() const { return reward; }
    SceneObject& Face() const { return *face; }
    // "x3"; a box counts as one, whatever it is worth.
    static std::string Quantity(const CountObject& reward);

private:
    Handle<SceneObject> face;      // moves up and down in its cell
    Handle<SceneObject> progress;  // the line
    Handle<Image> iconReward;
    Handle<Text> textQuantity;
    Handle<SceneObject> tick, highLight, lit;
    CountObject reward;
    std::function<void(MilestoneRung&)> onTap;
    DESCRIBE(MilestoneRung, Component, face, progress, iconReward, textQuantity, tick, highLight, lit, OnClick)
};
