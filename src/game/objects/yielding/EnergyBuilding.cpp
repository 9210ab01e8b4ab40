/*
 * Repeats a cycle while the building is built and its level has a reward: wait, show the bubble,
 * harvest, wait again. The visual plays WORKING during the wait and IDLE once the reward is ready.
 */
#include "game/objects/yielding/EnergyBuilding.h"

REGISTER(EnergyBuilding)

void EnergyBuilding::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    reward->Init(*this);
    if (GivesReward()) CountDownCollectEnergy();
}

void EnergyBuilding::LevelUp() {
    BuildingObject::LevelUp();
    // The new level can change sprite, reward and cooldown. The stamp is kept, so a running wait
    // goes on with the new level's cooldown.
    Init(CurrentCellPos());
}

void EnergyBuilding::OpenFunctionPanel() {
    if (GivesReward() && !IsCountingDown()) return OnClickHarvest();
    if (GivesReward()) reward->ShowClockForAMoment();
    OfferUpgrade();
}

void EnergyBuilding::OnClickHarvest() {
    if (!GivesReward() || IsCountingDown()) return;
    reward->Collect({QenMessageType::OnMiningResource, id, CurrentCellPos()});
    CountDownCollectEnergy();
}

void EnergyBuilding::OnClickComplete() {
    if (reward->PayToFinish()) ForceComplete();
}

void EnergyBuilding::CountDownCollectEnergy() {
    CurrentVisual()->Play(WORKING);
    reward->CountDown([this] {
        CurrentVisual()->Play(IDLE);
        reward->ShowButton();
    });
}
