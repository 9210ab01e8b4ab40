// The story of how it all began, told once to a new player, who may skip it. Its steps are the states of the machine on
// its own object. The music begins when it is over.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/StateMachine.h"

class CutSceneController : public Component, public IPLayerValidionChecker {
public:
    bool IsValid() override { return isValid; }
    void SkipCutScene() { Finish("skip"); }
    // The last step is over.
    void Complete() { Finish("finish"); }

    void OnFirstFrame() override;

private:
    void Finish(const std::string& action);

    bool isValid = false;
    Handle<SceneObject> skipCanvas;
    DESCRIBE(CutSceneController, Component, skipCanvas, SkipCutScene)
};
