// One step of the intro. It goes on by itself after a while, or when the player wants to.
#pragma once

#include "runtime/scene/Component.h"

class DelayCutScene : public Component {
public:
    void OnClickNext();
    void OnEnabled() override;

private:
    Routine ChangeState();

    float delay = 4;
    DESCRIBE(DelayCutScene, Component, delay, OnClickNext)
};
