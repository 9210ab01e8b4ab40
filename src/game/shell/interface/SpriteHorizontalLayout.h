// Keeps the visible children of something in the world in a row. No template has one so far.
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

    float spacing = 1;  // between the middles of neighbours
    Vector2 size;
    Alignment alignment = Alignment::MiddleCenter;
    bool reverseArrangement = false;
    bool fullUpdate = false;  // places them in every frame
    int placed = -1;
    DESCRIBE(SpriteHorizontalLayout, Component, spacing, size, alignment, reverseArrangement, fullUpdate)
};
ENUM_NAMES(SpriteHorizontalLayout::Alignment, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottomCenter,
           BottomRight)
