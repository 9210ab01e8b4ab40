// The place of an interface object inside its parent's rectangle. Anchors are fractions of the parent; where they lie
// apart the object stretches with it, and `size` is what it has beyond them.
#pragma once

#include "runtime/base/Math.h"

struct RectTransform {
    Vector2 anchorMin{0.5f, 0.5f};
    Vector2 anchorMax{0.5f, 0.5f};
    Vector2 pivot{0.5f, 0.5f};
    Vector2 position;  // of the pivot, from the anchors
    Vector2 size{100, 100};
    bool operator==(const RectTransform&) const = default;
};
