// On the card of a recipe that the player knows: how many points a craft of it brings while the crafting event runs.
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
