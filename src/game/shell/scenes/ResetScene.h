// After a long absence everything begins anew from here, on the home island.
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
