// An obstacle, such as a choked spring, that gives something again and again once it is cleared and its quest is done.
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
    void OnClickComplete();  // for gems
    void ForceComplete() { reward->FinishNow(); }
    void HandleMessage(const Message& message) override;

private:
    void LevelUp() override;
    void OnNotOpenFunctionPanel(UpgradeReject reject) override;
    const std::string& RewardQuest() const;
    bool Yields() const;
    void ShowState();

    Handle<BuildingReward> reward;
    DESCRIBE(RewardObstacle, Obstacle, reward, OnClickHarvest, OnClickComplete)
};
