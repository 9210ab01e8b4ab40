// Holds the icons of all mini events, of which at most one is shown. Checks them one after the other whenever an island is loaded.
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
