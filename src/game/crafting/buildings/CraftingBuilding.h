// The workshop, the kiln, the griller, the lighthouse: a tap opens its recipes. A marker shows while a mini event makes it faster.
#pragma once

#include "game/crafting/buildings/ProductionBuilding.h"

class CraftingBuilding : public ProductionBuilding {
public:
    void Init(Vector2Int cell) override;

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void OpenPopup() override;
    void CheckActivateReduceCraftFx();

    Handle<SceneObject> reduceTimeIcon;  // optional
    DESCRIBE(CraftingBuilding, ProductionBuilding, reduceTimeIcon)
};
