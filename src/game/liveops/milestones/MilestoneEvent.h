// Base class of line events with a series of milestones, called the ladder. Points count towards the next milestone,
// and claiming its prize uses them up. The events differ in what gives points, and in how the milestones look.
#pragma once

#include "game/catalog/events/MilestoneEventConfig.h"
#include "game/liveops/line/LineEvent.h"

struct MilestoneEventData {
    float previousPosition = 0;  // how much of the path to the next chest has been walked, from 0 to 1
    int currentPoint = 0;        // collected and not yet used for a claim
    int currentMilestone = 0;    // index of the next milestone to claim
    std::string playerPos;       // unused
    void AfterRead();
    FIELDS(MilestoneEventData, previousPosition, currentPoint, currentMilestone, playerPos)
};

class MilestoneEvent : public LineEventWith<MilestoneEventConfig, MilestoneEventData> {
public:
    using LineEventWith::LineEventWith;

    void AddPoint(int point);
    // Returns the next milestone to claim. Null if all are claimed, and while the event is not running.
    const MilestoneConfig* CurrentMilestone() const;
    bool CanClaim() const;
    // Claims the next milestone: takes its points and adds its prize to the pending rewards in one step. The last
    // claim ends the event. Returns an empty batch if there is nothing to claim.
    RewardBatch LevelUpMilestone();
    // Saves how far the token has walked on the map of the exploration event.
    void SetWalked(float part);

    static std::vector<CountObject> PrizesOf(const MilestoneConfig& milestone);

    Event<const std::vector<CountObject>&> onClaimMilestoneReward;  // the prizes as configured; called before the claim changes the data
    Event<> onLevelUpMilestone;
    // The prizes that were reached but not claimed when the event last ended. May be empty.
    const RewardBatch& Leftovers() const { return leftovers; }

protected:
    void Settle() override;

private:
    bool IsLadderDone() const { return std::size_t(Data()->currentMilestone) >= Config()->milestones.size(); }
    RewardBatch leftovers;
};
