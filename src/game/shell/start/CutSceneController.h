// The story of how it all began, told once to a new player, who may skip it. Its steps are the states of the machine on
// its own object. The music begins when it is over.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/StateMachine.h"

class CutSceneController : public Component, public IPLayerValidionChecker {
public:
    bool IsValid() override { return isValid; }
    void SkipCutScene();
    // The last step is over.
    void Complete() { Finish("finish"); }

    void ControlSkipCanvas(bool active) { skipCanvas->SetActive(active); }
    void CheckBtnActive();

    void OnFirstFrame() override;

private:
    void Finish(const std::string& action);

    bool isValid = false;
    Handle<SceneObject> skipCanvas;  // the layer with the skip button
    Handle<SceneObject> btnSkip;
    DESCRIBE(CutSceneController, Component, skipCanvas, btnSkip, SkipCutScene, Complete, ControlSkipCanvas)
};
