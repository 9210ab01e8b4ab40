/*
 * Adds a repeating reward to an obstacle. It needs the last level, a reward in the catalogue and a
 * completed quest, so ShowState runs after loading, after a level-up and when that quest is
 * completed. From then on, each harvest starts the next countdown, and its end shows the bubble.
 */
#include "game/objects/yielding/RewardObstacle.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(RewardObstacle)

void RewardObstacle::Init(Vector2Int cell) {
    Obstacle::Init(cell);
    ShowState();
}

void RewardObstacle::LevelUp() {
    Obstacle::LevelUp();
    ShowState();
}

void RewardObstacle::HandleMessage(const Message& message) {
    Obstacle::HandleMessage(message);
    if (message.type == QenMessageType::OnCompleteQuest && message.Get<std::string>(0) == RewardQuest()) ShowState();
}

// Read from the data of the last level, so the quest is the same whatever the current level is.
const std::string& RewardObstacle::RewardQuest() const { return ConfigWrapperBuilding::GetMaxBuildingData(id)->unlockRewardQuest; }

bool RewardObstacle::GivesReward() const {
    const std::string& quest = RewardQuest();
    // An obstacle without a quest in the catalogue gives no reward, even when it is fully cleared.
    return IsMaxLevel() && reward->Gift().count > 0 && !quest.empty() && DataWrapperQuest::IsQuestCompleted(quest);
}

void RewardObstacle::ShowState() {
    reward->Init(*this);
    // If the wait ended while the game was closed, the countdown is over at once and the bubble
    // appears.
    if (GivesReward()) reward->CountDown([this] { reward->ShowButton(); });
}

void RewardObstacle::OnNotOpenFunctionPanel(UpgradeReject reject) {
    Obstacle::OnNotOpenFunctionPanel(reject);
    CheckHarvest();
}

void RewardObstacle::CheckHarvest() {
    if (!GivesReward()) return;
    // During the wait a tap shows the clock, and with a visible bubble it harvests. If neither
    // applies, it brings the bubble back and the next tap harvests.
    if (IsCountingDown()) reward->ShowClockForAMoment();
    else if (CanHarvest()) OnClickHarvest();
    else reward->ShowButton();
}

void RewardObstacle::OnClickHarvest() {
    if (!GivesReward() || IsCountingDown()) return;
    reward->Collect({QenMessageType::OnMiningResource, MessageId(), CurrentCellPos()});
    reward->CountDown([this] { reward->ShowButton(); });
}

void RewardObstacle::OnClickComplete() {
    if (reward->PayToFinish(OpenFlashGemOffer)) ForceComplete();
}
