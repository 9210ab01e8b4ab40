// The campfire: gives its gift once for each time that it is built. Collecting uses it up, and after a wait it can be built
// again.
#pragma once

#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/yielding/BuildingReward.h"

class EnergyTradeBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    bool IsCountingDown() const { return reward->IsCountingDown(); }
    void OnClickHarvest();
    void OnClickComplete();  // for gems
    void ForceComplete() { reward->FinishNow(); }

private:
    void LevelUp() override;
    void ShowState();

    Handle<BuildingReward> reward;
    DESCRIBE(EnergyTradeBuilding, BuildingObject, reward, OnClickHarvest, OnClickComplete, ForceComplete)
};
