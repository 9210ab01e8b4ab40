// Position and size of a UI object in its parent's rectangle. Anchors are fractions of the parent. If they
// differ, the object stretches with the parent, and `size` is added to the distance between them.
#pragma once

#include "runtime/base/Math.h"

struct RectTransform {
    Vector2 anchorMin{0.5f, 0.5f};
    Vector2 anchorMax{0.5f, 0.5f};
    Vector2 pivot{0.5f, 0.5f};
    Vector2 position;  // of the pivot, relative to the anchors
    Vector2 size{100, 100};
    bool operator==(const RectTransform&) const = default;
};
