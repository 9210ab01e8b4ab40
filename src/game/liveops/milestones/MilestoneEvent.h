// A ladder of prizes: points fill one rung after the other, and a claim takes the points of its rung. Several events of
// the lines have one. They differ in what brings points, and in how the ladder looks.
#pragma once

#include "game/catalog/events/MilestoneEventConfig.h"
#include "game/liveops/line/LineEvent.h"

struct MilestoneEventData {
    float previousPosition = 0;  // how much of the way to the next chest has been walked, 0..1
    int currentPoint = 0;        // earned and not spent on a claim
    int currentMilestone = 0;    // the next one to claim
    void AfterRead();
    FIELDS(MilestoneEventData, previousPosition, currentPoint, currentMilestone)
};

class MilestoneEvent : public LineEventWith<MilestoneEventConfig, MilestoneEventData> {
public:
    using LineEventWith::LineEventWith;

    void AddPoint(int point);
    // Null when all are claimed, and while no event runs.
    const MilestoneConfig* CurrentMilestone() const;
    bool CanClaim() const;
    // Takes the points, and owes the prize in the same step. Empty when there was nothing to claim. The last one ends the event.
    RewardBatch LevelUpMilestone();
    // How far the token has walked; only the map of chests knows.
    void SetWalked(float part);

    static std::vector<CountObject> PrizesOf(const MilestoneConfig& milestone);

    Event<const std::vector<CountObject>&> onClaimMilestoneReward;  // as the ladder names them, before it moves on
    Event<> onLevelUpMilestone;
    // What was reached and not claimed when the last event ended; empty when there was nothing.
    const RewardBatch& Leftovers() const { return leftovers; }

protected:
    void Settle() override;

private:
    bool IsLadderDone() const { return std::size_t(Data()->currentMilestone) >= Config()->milestones.size(); }
    RewardBatch leftovers;
};
