// Pins a camera to its place, whatever else would move it.
#pragma once

#include "runtime/scene/Component.h"

class StaticCamera : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 position;
    DESCRIBE(StaticCamera, Component, position)
};
