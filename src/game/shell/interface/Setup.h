// What a scene or a template wants done as soon as it exists.
#pragma once

#include "runtime/scene/SceneEvent.h"

class Setup : public Component {
public:
    void OnCreated() override { onInitialize(); }

private:
    SceneEvent onInitialize;
    DESCRIBE(Setup, Component, onInitialize)
};
