// Fallen beams, a rockslide, a locked gate: blocks the path until the player has raised it to `levelToNotBeObstacle` in the upgrade
// popup. Quests count each of its levels as a harvest.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class Obstacle : public BuildingObject {
public:
    int LevelToNotBeObstacle() const { return levelToNotBeObstacle; }
    bool IsBuildingVariant() const { return isBuildingVariant; }
    // The id under which its harvests are counted.
    const std::string& MessageId() const { return isBuildingVariant ? buildingBaseId : id; }

    // Shows a hammer above the obstacle while its next level can be built. To be called after a change that may allow that level.
    void ShowNotice();

    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    void SubscribeObstacle() override;

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    void LevelUp() override;
    void OnNotOpenFunctionPanel(UpgradeReject reject) override;
    std::vector<Vector2Int> BlockedCells() const override { return area.AllPositionsWithin(); }

    bool isBuildingVariant = false;  // one of several variants
    std::string buildingBaseId;      // common id of the variants
    int levelToNotBeObstacle = 1;
    int minLevelToShowUpgradeNoti = 1;
    Handle<SceneObject> upgradeableNoti;
    DESCRIBE(Obstacle, BuildingObject, isBuildingVariant, buildingBaseId, levelToNotBeObstacle, minLevelToShowUpgradeNoti, upgradeableNoti)

private:
    bool IsItsTurn() const;
    void TrackTask(bool isDone) const;
};
