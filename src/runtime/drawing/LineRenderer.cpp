/*
 * Turns points kept in the object's own space into a line in the world, transforming them anew on
 * each call, so a moved or scaled object needs no update here.
 */
#include "runtime/drawing/LineRenderer.h"

REGISTER(LineRenderer)

Rect LineRenderer::Bounds() const {
    if (points.empty()) return {};
    // The largest finite float, so the first point replaces both corners.
    const float infinity = std::numeric_limits<float>::max();
    Vector2 low{infinity, infinity}, high{-infinity, -infinity};
    for (const Vector2 point : points) {
        const Vector3 at = Object().World().Apply(Vector3(point));
        low = {std::min(low.x, at.x), std::min(low.y, at.y)};
        high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    }
    return {low.x - width, low.y - width, high.x - low.x + 2 * width, high.y - low.y + 2 * width};
}

void LineRenderer::Draw(DrawList& list) const {
    std::vector<Vector2> places;
    for (const Vector2 point : points) places.push_back(Object().World().Apply(Vector3(point)).XY());
    const float thick = width * Object().World().Scale().x;
    list.AddLine(places, thick, thick, color, color);
}
