// Keeps a camera at a fixed position, even if other components move it.
#pragma once

#include "runtime/scene/Component.h"

class StaticCamera : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 position;
    DESCRIBE(StaticCamera, Component, position)
};
