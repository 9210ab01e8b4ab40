// Gives a background the height that suits the shape of the screen: more of it on a squarish one.
#pragma once

#include "runtime/scene/Component.h"

class CameraSize : public Component {
public:
    void OnEnabled() override;

private:
    Handle<SceneObject> Bg;
    DESCRIBE(CameraSize, Component, Bg)
};
