#include "game/liveops/milestones/MilestoneEvent.h"

#include "game/rewards/Rewards.h"
#include "game/save/events/DataWrapperLiveops.h"

std::vector<CountObject> MilestoneEvent::PrizesOf(const MilestoneConfig& milestone) {
    return milestone.reward ? std::vector{milestone.reward} : milestone.rewards;
}

void MilestoneEventData::AfterRead() {
    previousPosition = std::clamp(previousPosition, 0.0f, 1.0f);
    currentPoint = std::clamp(currentPoint, 0, CountObject::largest);
    currentMilestone = std::max(currentMilestone, 0);
}

void MilestoneEvent::AddPoint(int point) {
    Data()->currentPoint = std::min(Data()->currentPoint + point, CountObject::largest);
    onUpdatePoint();
    SaveData();
}

const MilestoneConfig* MilestoneEvent::CurrentMilestone() const {
    return !IsActive() || IsLadderDone() ? nullptr : &Config()->milestones[std::size_t(Data()->currentMilestone)];
}

bool MilestoneEvent::CanClaim() const {
    const MilestoneConfig* next = CurrentMilestone();
    return next && Data()->currentPoint >= next->point;
}

RewardBatch MilestoneEvent::LevelUpMilestone() {
    if (!CanClaim()) return {};
    const MilestoneConfig claimed = *CurrentMilestone();
    onClaimMilestoneReward(PrizesOf(claimed));
    Data()->currentPoint -= claimed.point;
    Data()->previousPosition = 0;
    ++Data()->currentMilestone;
    const RewardBatch prize = Rewards::AddPending({LiveopsUtils::FormatRewards(PrizesOf(claimed)), name});
    onLevelUpMilestone();
    if (IsLadderDone()) EndEvent();
    else SaveData();
    return prize;
}

void MilestoneEvent::SetWalked(float part) {
    if (!IsActive()) return;
    Data()->previousPosition = part;
    SaveData();
}

void MilestoneEvent::Settle() {
    LineData()->isComplete = IsLadderDone();
    std::vector<CountObject> reached;
    MilestoneEventData rest = *Data();
    const auto isOver = [&] { return std::size_t(rest.currentMilestone) >= Config()->milestones.size(); };
    while (!isOver()) {
        const MilestoneConfig& next = Config()->milestones[std::size_t(rest.currentMilestone)];
        if (rest.currentPoint < next.point) break;
        rest.currentPoint -= next.point;
        ++rest.currentMilestone;
        rest.previousPosition = 0;
        std::ranges::copy(PrizesOf(next), std::back_inserter(reached));
    }
    // Saves the data as it is after these milestones. If the clock was ahead, the event is resumed with it.
    DataWrapperLiveops::SaveCurrentEventDataToLine(LineData()->lineId, isOver() ? "" : ToJson(rest));
    leftovers = reached.empty() ? RewardBatch() : Rewards::AddPending({LiveopsUtils::FormatRewards(reached), name});
}
