/*
 * Offers its reward at the last level as long as the collect stamp is 0. Collect sets the stamp,
 * after which IsReady stays false, also after a restart.
 */
#include "game/objects/yielding/SingleRewardBuilding.h"

REGISTER(SingleRewardBuilding)

void SingleRewardBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    ShowState();
}

void SingleRewardBuilding::LevelUp() {
    BuildingObject::LevelUp();
    ShowState();
}

void SingleRewardBuilding::ShowState() {
    reward->Init(*this);
    if (IsReady()) reward->ShowButton();
}

void SingleRewardBuilding::OpenFunctionPanel() {
    // Once the reward is collected, a tap does nothing, because OnClickHarvest checks IsReady.
    if (IsMaxLevel()) OnClickHarvest();
    else OfferUpgrade();
}

void SingleRewardBuilding::OnClickHarvest() {
    if (IsReady()) reward->Collect({QenMessageType::OnMiningResource, id});
}
