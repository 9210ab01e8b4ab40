// Building such as the hot bath or the hammock: gives the reward of its level repeatedly, each time after a waiting time.
#pragma once

#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/yielding/BuildingReward.h"

class EnergyBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    bool IsCountingDown() const { return reward->IsCountingDown(); }
    void OnClickHarvest();
    void OnClickComplete();  // ends the waiting time for gems
    void ForceComplete() { reward->FinishNow(); }

private:
    void LevelUp() override;
    bool GivesReward() const { return IsBuilt() && reward->Gift().count > 0; }
    void CountDownCollectEnergy();

    Handle<BuildingReward> reward;
    DESCRIBE(EnergyBuilding, BuildingObject, reward, OnClickHarvest, OnClickComplete, ForceComplete)
};
