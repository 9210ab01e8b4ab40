// Invokes an event wired in a scene or template as soon as the object is created.
#pragma once

#include "runtime/scene/SceneEvent.h"

class Setup : public Component {
public:
    void OnCreated() override { onInitialize(); }

private:
    SceneEvent onInitialize;
    DESCRIBE(Setup, Component, onInitialize)
};
