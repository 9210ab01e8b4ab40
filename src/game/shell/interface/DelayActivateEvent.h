// Something happens a while after this has appeared.
#pragma once

#include "runtime/scene/SceneEvent.h"

class DelayActivateEvent : public Component {
public:
    void OnEnabled() override { StartRoutine(WaitAndActivate()); }

private:
    Routine WaitAndActivate();

    float delay = 0;
    SceneEvent onActivate;
    DESCRIBE(DelayActivateEvent, Component, delay, onActivate)
};
