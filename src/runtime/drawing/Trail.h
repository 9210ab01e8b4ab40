// A ribbon that remains behind a moving object for a moment.
#pragma once

#include "runtime/drawing/Drawable.h"

class Trail : public Drawable {
public:
    void Clear() { points.clear(); }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;
    void OnDisabled() override;
    void OnLateFrame() override;

private:
    struct Point {
        Vector2 place;
        float age;
    };
    float seconds = 0.4f;  // how long each point remains
    float width = 0.2f;
    float endWidth = 0;
    Color color;
    Color endColor{1, 1, 1, 0};
    std::deque<Point> points;  // newest first
    mutable std::vector<Vector2> places;
    DESCRIBE(Trail, Drawable, seconds, width, endWidth, color, endColor, Clear)
};
