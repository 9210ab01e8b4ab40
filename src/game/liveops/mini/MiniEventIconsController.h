// Holds the icons of all mini events, of which one is shown at the most. Each island load checks them, one after the other.
#pragma once

#include "runtime/scene/Component.h"

class MiniEventIconsController : public Component {
public:
    void OnFirstFrame() override;

private:
    Routine CheckAll();

    std::vector<Handle<SceneObject>> miniEventIconControllers;
    DESCRIBE(MiniEventIconsController, Component, miniEventIconControllers)
};
