/*
 * Alternates between built and level 0. Harvesting resets the level and starts the wait, and
 * building again makes the reward available. ShowState derives skin, animation and bubble from the
 * saved level and stamp, so it has to follow each change of them.
 */
#include "game/objects/yielding/EnergyTradeBuilding.h"

#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(EnergyTradeBuilding)

void EnergyTradeBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    ShowState();
}

void EnergyTradeBuilding::LevelUp() {
    // Without this, time left from the last harvest would delay the reward of the new build.
    DataWrapperBuilding::GetBuildingState(id)->timeStampCollect = 0;
    BuildingObject::LevelUp();
    ShowState();
}

void EnergyTradeBuilding::ShowState() {
    ActivateSkin(Level());
    CurrentVisual()->Play(IsBuilt() ? WORKING : IDLE);
    reward->Init(*this);
    reward->CountDown([this] {
        // At level 0 the end of the wait has nothing to show; it only lets the next tap offer the
        // upgrade.
        if (IsBuilt()) reward->ShowButton();
    });
}

void EnergyTradeBuilding::OpenFunctionPanel() {
    if (IsCountingDown()) reward->ShowClockForAMoment();
    else if (IsBuilt()) OnClickHarvest();
    else OfferUpgrade();
}

void EnergyTradeBuilding::OnClickHarvest() {
    if (!IsBuilt() || IsCountingDown()) return;
    DataWrapperBuilding::GetBuildingState(id)->level = 0;
    DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = 0;
    reward->Collect({QenMessageType::OnMiningResource, id, CurrentCellPos()});
    ShowState();
}

void EnergyTradeBuilding::OnClickComplete() {
    if (reward->PayToFinish()) ForceComplete();
}
