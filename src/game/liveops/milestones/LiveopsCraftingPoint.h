// Shows on a recipe's card how many points one craft gives. Visible while the crafting event runs, if the player's level allows the recipe.
#pragma once

#include "game/crafting/popup/ToolUI.h"

class LiveopsCraftingPoint : public Component {
public:
    void OnEnabled() override;

private:
    Handle<ToolUI> toolUI;
    Handle<Text> textQuantity;
    Handle<SceneObject> pointGO;
    DESCRIBE(LiveopsCraftingPoint, Component, toolUI, textQuantity, pointGO)
};
