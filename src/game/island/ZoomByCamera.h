// Something in the world that keeps its size on the screen, however near the player comes: a bubble, a clock.
#pragma once

#include "runtime/scene/Component.h"

class ZoomByCamera : public Component {
public:
    void OnFirstFrame() override { originalScale = Object().LocalScale(); }
    void OnFrame() override;

private:
    Vector2 originalScale;  // in a close-up
    DESCRIBE(ZoomByCamera, Component)
};
