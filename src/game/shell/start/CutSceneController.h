// Intro story, shown once to a new player, who can skip it. Its steps are the states of the StateMachine on the same object. Music
// starts when the intro is over.
#pragma once

#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/StateMachine.h"

class CutSceneController : public Component, public IPLayerValidionChecker {
public:
    bool IsValid() override { return isValid; }
    void SkipCutScene();
    // Called after the last step.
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
