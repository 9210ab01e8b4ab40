// Building that gives a reward once, when it has reached its last level. It cannot be moved.
#pragma once

#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/yielding/BuildingReward.h"

class SingleRewardBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    void OnClickHarvest();
    void OnTouchStart() override {}

private:
    void LevelUp() override;
    bool IsReady() const { return IsMaxLevel() && !reward->WasEverCollected(); }
    void ShowState();

    Handle<BuildingReward> reward;
    DESCRIBE(SingleRewardBuilding, BuildingObject, reward, OnClickHarvest)
};
