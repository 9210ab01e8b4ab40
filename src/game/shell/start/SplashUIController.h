// Waits until all start conditions are valid, and then loads the first island.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Component.h"

class SplashUIController : public Component {
public:
    void OnFirstFrame() override { StartRoutine(WatchGates()); }

private:
    Routine WatchGates();

    std::vector<Handle<SceneObject>> playerValidationChecker;  // objects with an IPLayerValidionChecker; checked from last to first
    DESCRIBE(SplashUIController, Component, playerValidationChecker)
};
