// Obstacle, such as a blocked spring, that gives a reward repeatedly once it is cleared and its quest is completed.
#pragma once

#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/yielding/BuildingReward.h"

class RewardObstacle : public Obstacle {
public:
    void Init(Vector2Int cell) override;
    bool CanHarvest() const { return reward->IsButtonShown(); }
    bool IsCountingDown() const { return reward->IsCountingDown(); }
    void CheckHarvest();
    void OnClickHarvest();
    void OnClickComplete();  // ends the waiting time for gems
    void ForceComplete() { reward->FinishNow(); }
    void HandleMessage(const Message& message) override;

private:
    void LevelUp() override;
    void OnNotOpenFunctionPanel(UpgradeReject reject) override;
    const std::string& RewardQuest() const;
    bool GivesReward() const;
    void ShowState();

    Handle<BuildingReward> reward;
    DESCRIBE(RewardObstacle, Obstacle, reward, OnClickHarvest, OnClickComplete)
};
