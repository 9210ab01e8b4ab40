#include "game/liveops/milestones/MilestoneAdapter.h"

#include "game/save/GameUtils.h"

MilestoneAdapter::MilestoneAdapter(MilestoneEvent& ladder, std::initializer_list<QenMessageType> messageTypes)
    : EventAdapter(ladder, messageTypes), ladder(ladder) {
    ladder.onLevelUpMilestone.Add(this, [this] { Count("milestone_" + std::to_string(this->ladder.Data()->currentMilestone)); });
}

EventResult MilestoneAdapter::GetResult() const {
    const std::string ending = ladder.LineData()->isComplete ? "liveops_complete_" : "liveops_end_";
    return {GameUtils::GetTranslateText(ending + "title"), GameUtils::GetTranslateText(ending + "des"), {}, {}, ladder.Leftovers()};
}
