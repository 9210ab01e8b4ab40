#include "game/save/player/DataWrapperLighthouse.h"

#include "game/catalog/items/ConfigWrapperLighthouse.h"
#include "game/core/Contains.h"
#include "game/save/DataController.h"

static const DataWrapperRegistration<DataWrapperLighthouse> lighthouseRegistration(WrapperOrder::Rest);

namespace {
LighthouseState& Lighthouse() { return DataController::Data().lighthouseState; }
}

void DataWrapperLighthouse::Initialize(GameData& gameData) {
    std::vector<int>& known = gameData.lighthouseState.milestones;
    const auto& milestones = ConfigWrapperLighthouse::GetLighthouseMilestones();
    if (known.size() == milestones.size()) return;
    for (const LighthouseMilestone& milestone : milestones)
        if (!Contains(known, milestone.point)) known.push_back(milestone.point);
}

int& DataWrapperLighthouse::LighthousePoint() { return Lighthouse().currentPoint; }
int& DataWrapperLighthouse::ItemUnlock() { return Lighthouse().itemUnlock; }
int& DataWrapperLighthouse::LastMilestoneRewarded() { return Lighthouse().lastMilestoneRewarded; }

const std::vector<int>& DataWrapperLighthouse::GetUnlockRewardList() { return Lighthouse().unlockRewarded; }
bool DataWrapperLighthouse::HasRewardedUnlock(int index) { return Contains(GetUnlockRewardList(), index); }
void DataWrapperLighthouse::AddUnlockRewardToList(int index) { Lighthouse().unlockRewarded.push_back(index); }

int DataWrapperLighthouse::GetCurrentMilestoneIndex(int points) {
    const auto& milestones = ConfigWrapperLighthouse::GetLighthouseMilestones();
    const auto found = std::ranges::find_if(milestones, [&](const LighthouseMilestone& milestone) { return milestone.point >= points; });
    return found == milestones.end() ? noMilestone : int(found - milestones.begin());
}

int DataWrapperLighthouse::GetNextMilestoneIndex(int lastRewarded) { return GetCurrentMilestoneIndex(lastRewarded + 1); }
