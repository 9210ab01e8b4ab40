// Loads the home island: at once with `autoLoad`, as in the scene "Reset" after a long absence, or when the player taps a button.
#pragma once

#include "runtime/scene/Component.h"

class ResetScene : public Component {
public:
    void OnClick();
    void OnFirstFrame() override;

private:
    Routine GoHome();

    bool autoLoad = false;
    DESCRIBE(ResetScene, Component, autoLoad, OnClick)
};
