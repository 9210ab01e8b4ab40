// Fallen beams, a rockslide, a locked gate: bars the way until the player has raised it far enough in the upgrade popup.
// Quests count each of its levels as a harvest.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class Obstacle : public BuildingObject {
public:
    int LevelToNotBeObstacle() const { return levelToNotBeObstacle; }
    bool IsBuildingVariant() const { return isBuildingVariant; }
    // As what its harvests count.
    const std::string& MessageId() const { return isBuildingVariant ? buildingBaseId : id; }

    // The hammer above it, while its next level can be built. Whoever opens the way to that, as Grayson's list does, calls this.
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

    bool isBuildingVariant = false;  // one of several of a kind,
    std::string buildingBaseId;      // which has this id
    int levelToNotBeObstacle = 1;
    int minLevelToShowUpgradeNoti = 1;
    Handle<SceneObject> upgradeableNoti;
    DESCRIBE(Obstacle, BuildingObject, isBuildingVariant, buildingBaseId, levelToNotBeObstacle, minLevelToShowUpgradeNoti, upgradeableNoti)

private:
    bool IsItsTurn() const;
    void TrackTask(bool isDone) const;
};
