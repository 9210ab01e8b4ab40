#include "runtime/drawing/Trail.h"

#include "runtime/base/Clock.h"

REGISTER(Trail)

void Trail::OnDisabled() {
    Drawable::OnDisabled();
    Clear();
}

void Trail::OnLateFrame() {
    for (Point& point : points) point.age += Clock::FrameSeconds();
    while (!points.empty() && points.back().age > seconds) points.pop_back();
    const Vector2 here = Object().Position().XY();
    if (points.empty() || points.front().place != here) points.push_front({here, 0});
}

Rect Trail::Bounds() const {
    if (points.empty()) return {};
    Vector2 low = points[0].place, high = low;
    for (const auto& [place, age] : points) {
        low = {std::min(low.x, place.x), std::min(low.y, place.y)};
        high = {std::max(high.x, place.x), std::max(high.y, place.y)};
    }
    return {low.x - width, low.y - width, high.x - low.x + 2 * width, high.y - low.y + 2 * width};
}

void Trail::Draw(DrawList& list) const {
    places.clear();
    for (const Point& point : points) places.push_back(point.place);
    const float scale = Object().World().Scale().x;
    list.AddLine(places, width * scale, endWidth * scale, color, endColor);
}
