// Building such as the campfire or the cauldron: gives its reward once each time it is built. Collecting the reward resets it to level 0.
// After a waiting time it can be built again.
#pragma once

#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/yielding/BuildingReward.h"

class EnergyTradeBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    bool IsCountingDown() const { return reward->IsCountingDown(); }
    void OnClickHarvest();
    void OnClickComplete();  // ends the waiting time for gems
    void ForceComplete() { reward->FinishNow(); }

private:
    void LevelUp() override;
    void ShowState();

    Handle<BuildingReward> reward;
    DESCRIBE(EnergyTradeBuilding, BuildingObject, reward, OnClickHarvest, OnClickComplete, ForceComplete)
};
