// Keeps the size of an object on the screen constant at every zoom level, for bubbles and countdowns in the world.
#pragma once

#include "runtime/scene/Component.h"

class ZoomByCamera : public Component {
public:
    void OnFirstFrame() override { originalScale = Object().LocalScale(); }
    void OnFrame() override;

private:
    Vector2 originalScale;  // at CameraController::closeUp
    DESCRIBE(ZoomByCamera, Component)
};
