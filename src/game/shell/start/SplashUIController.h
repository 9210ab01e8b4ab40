// Watches the gates between the start and the first island. When the last one has opened, the player goes in.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Component.h"

class SplashUIController : public Component {
public:
    void OnFirstFrame() override { StartRoutine(WatchGates()); }

private:
    Routine WatchGates();

    std::vector<Handle<SceneObject>> playerValidationChecker;  // opened from the last to the first
    DESCRIBE(SplashUIController, Component, playerValidationChecker)
};
