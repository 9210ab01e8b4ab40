// The row of bubbles over a building, hidden while it is empty. One tap collects everything that is ready.
#pragma once

#include "game/crafting/buildings/HarvestTool.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class HarvestToolPanel : public Component {
public:
    void Show(const std::vector<QueuedCraft>& queue);
    const std::vector<Handle<HarvestTool>>& Bubbles() const { return harvestTools; }
    void OnClickHarvest();

private:
    Template bubble;
    Handle<SceneObject> row;
    Sound harvestClip;
    std::vector<Handle<HarvestTool>> harvestTools;
    DESCRIBE(HarvestToolPanel, Component, bubble, row, harvestClip, OnClickHarvest)
};
