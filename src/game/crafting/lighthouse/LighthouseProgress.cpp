#include "game/crafting/lighthouse/LighthouseProgress.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLighthouse.h"
#include "game/core/Constants.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperLighthouse.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
// Every recipe that was collected at least once unlocks another one, except the last recipe.
int EarnedUnlocks() {
    const std::vector<std::string> recipes = LighthouseProgress::Recipes();
    return int(std::ranges::count_if(recipes, [&](const std::string& id) {
        return id != recipes.back() && DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, id)->count >= 1;
    }));
}
}

LighthouseProgress LighthouseProgress::Now() {
    return {DataWrapperLighthouse::LighthousePoint(), DataWrapperLighthouse::LastMilestoneRewarded(), DataWrapperLighthouse::ItemUnlock()};
}

std::vector<std::string> LighthouseProgress::Recipes() {
    return ConfigWrapperBuilding::GetMaxBuildingData(Constants::ID::LIGHTHOUSE_ID)->canCraft;
}

LighthouseStep LighthouseStep::Take(const std::string& toolId) {
    LighthouseStep step{toolId, LighthouseProgress::Now(), {}, {}};
    DataWrapperLighthouse::LighthousePoint() += ConfigWrapperItem::GetToolData(toolId)->reward.count;
    // Recipes are unlocked even after the last milestone, because the story needs all of them.
    if (DataWrapperLighthouse::ItemUnlock() < EarnedUnlocks()) ++DataWrapperLighthouse::ItemUnlock();
    if (const int next = DataWrapperLighthouse::GetNextMilestoneIndex(); next != DataWrapperLighthouse::noMilestone) {
        const LighthouseMilestone& milestone = ConfigWrapperLighthouse::GetLighthouseMilestones()[std::size_t(next)];
        if (DataWrapperLighthouse::LighthousePoint() >= milestone.point) {
            DataWrapperLighthouse::LastMilestoneRewarded() = milestone.point;
            step.milestoneReward = Rewards::AddPending({milestone.rewards, "lighthouse_milestone_" + std::to_string(milestone.point)});
        }
    }
    step.after = LighthouseProgress::Now();
    DataController::SaveData(true);
    return step;
}
