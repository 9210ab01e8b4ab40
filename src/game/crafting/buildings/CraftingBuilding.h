// The workshop, the kiln, the griller and similar buildings. A tap opens the recipes. An icon shows while a mini
// event makes the building faster.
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
