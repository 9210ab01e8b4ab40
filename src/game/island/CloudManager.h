// Clouds hide what the player has not reached yet, one puff over each cell. Working nearby clears them for good.
#pragma once

#include "game/island/Cloud.h"
#include "game/island/GridBound.h"
#include "runtime/scene/Singleton.h"

class CloudManager : public Component, public Singleton<CloudManager> {
public:
    // Clears a square of 2 × range cells around the cell, one further to the lower side than to the upper one.
    void CheckCloudActive(Vector2Int cell, int range);
    Handle<Cloud> GetCloudAtPosition(Vector2Int cell) const;
    // Whether one would see what stands there.
    bool IsClearAround(GridBound area) const;

    void OnCreated() override { Register(this); }
    void OnFirstFrame() override;

private:
    void TakeOverOldClouds();

    Handle<SceneObject> cloudTileMap;  // above all clouds
    std::unordered_map<Vector2Int, Handle<Cloud>> cloudDict;
    DESCRIBE(CloudManager, Component, cloudTileMap)
};
