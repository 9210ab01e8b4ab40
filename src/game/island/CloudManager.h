// Clouds hide the areas that the player has not reached yet, one cloud per cell. Harvesting or building nearby removes them
// permanently.
#pragma once

#include "game/island/Cloud.h"
#include "game/island/GridBound.h"
#include "runtime/scene/Singleton.h"

class CloudManager : public Component, public Singleton<CloudManager> {
public:
    // Removes the clouds in a square with sides of 2 × `range` cells, from `cell` - `range` to `cell` + `range` - 1.
    void CheckCloudActive(Vector2Int cell, int range);
    Handle<Cloud> GetCloudAtPosition(Vector2Int cell) const;
    // Whether an object in this area would be visible.
    bool IsClearAround(GridBound area) const;

    void OnCreated() override { Register(this); }
    void OnFirstFrame() override;

private:
    void ConvertOldClouds();

    Handle<SceneObject> cloudTileMap;  // parent of all clouds
    std::unordered_map<Vector2Int, Handle<Cloud>> cloudDict;
    DESCRIBE(CloudManager, Component, cloudTileMap)
};
