// A line through points of the object's own space: ropes, connections on a map.
#pragma once

#include "runtime/drawing/Drawable.h"

class LineRenderer : public Drawable {
public:
    void SetPoints(std::vector<Vector2> newPoints) { points = std::move(newPoints); }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

private:
    std::vector<Vector2> points;
    float width = 0.05f;
    Color color;
    DESCRIBE(LineRenderer, Drawable, width, color)
};
