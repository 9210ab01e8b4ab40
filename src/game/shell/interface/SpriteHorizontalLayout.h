// Arranges the active children of an object in the world in a row. No template uses it yet.
#pragma once

#include "runtime/scene/Component.h"

class SpriteHorizontalLayout : public Component {
public:
    enum class Alignment { TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottomCenter, BottomRight };
    void UpdatePosition();

    void OnEnabled() override { placed = -1; }
    void OnFrame() override;

private:
    int CountActive() const;

    float spacing = 1;  // distance between the centres of neighbours
    Vector2 size;
    Alignment alignment = Alignment::MiddleCenter;
    bool reverseArrangement = false;
    bool fullUpdate = false;  // recalculates every frame, not only when the number of active children changes
    int placed = -1;
    DESCRIBE(SpriteHorizontalLayout, Component, spacing, size, alignment, reverseArrangement, fullUpdate)
};
ENUM_NAMES(SpriteHorizontalLayout::Alignment, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottomCenter,
           BottomRight)
