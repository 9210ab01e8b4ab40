/*
 * Compares the saved level of one building with its maximum whenever a building is built or the
 * map has been loaded. A flag in the save data keeps the reward from being given twice.
 */
#include "game/objects/yielding/HandleOnCompleteMission.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/MessageManager.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"

REGISTER(HandleOnCompleteMission)

// Also checks when the island is loaded, because the game may have been closed between the last level and its message.
void HandleOnCompleteMission::OnEnabled() {
    MessageManager::AddSubscriber(QenMessageType::OnBuildHouse, this);
    MessageManager::AddSubscriber(QenMessageType::OnDoneLoadMap, this);
}

// The message's content is not needed: a message about another building just repeats a check that
// has no effect until the level is reached.
void HandleOnCompleteMission::HandleMessage(const Message&) {
    if (IsBuildingMaxLevel()) GetDecoration();
}

bool HandleOnCompleteMission::IsBuildingMaxLevel() const {
    return DataWrapperBuilding::GetBuildingLevel(buildingId) >= ConfigWrapperBuilding::GetBuildingMaxLevel(buildingId);
}

void HandleOnCompleteMission::GetDecoration() {
    std::vector<std::string>& flags = DataController::Data().flags;
    // The flag depends on the building alone, for example `mission_reward_tower` for the id
    // `tower`. Two of these components with the same building therefore share one reward.
    const std::string given = "mission_reward_" + buildingId;
    if (std::ranges::count(flags, given) > 0) return;
    // Set before the grant, so that a message sent during the grant already finds the flag.
    flags.push_back(given);
    Rewards::Grant({{{rewardItemId, rewardItemCount}}, buildingId}, Object());
}
