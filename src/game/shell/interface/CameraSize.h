// Sets the height of a background for the screen's aspect ratio: higher on screens that are nearly square.
#pragma once

#include "runtime/scene/Component.h"

class CameraSize : public Component {
public:
    void OnEnabled() override;

private:
    Handle<SceneObject> Bg;
    DESCRIBE(CameraSize, Component, Bg)
};
