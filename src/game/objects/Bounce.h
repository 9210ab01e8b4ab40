// A thing that was tapped swells for a moment.
#pragma once

#include "runtime/scene/Tweens.h"

inline void Bounce(SceneObject& picture) {
    ScaleTo(picture, 1.15f, 0.2f).OnEnd([&picture] { ScaleTo(picture, 1, 0.2f); });
}
