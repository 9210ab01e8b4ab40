// Short animations of objects on the island.
#pragma once

#include "runtime/scene/Tweens.h"

// For a tapped object: grows for a moment.
inline void Bounce(SceneObject& picture) {
    ScaleTo(picture, 1.15f, 0.2f).OnEnd([&picture] { ScaleTo(picture, 1, 0.2f); });
}

// For a newly built object: after half a second, it is squashed and springs back.
inline void Squash(SceneObject& picture) {
    ScaleTo(picture, Vector2{1, 0.8f}, 0.25f).Delay(0.5f).Ease(EaseKind::Linear).OnEnd([&picture] {
        ScaleTo(picture, 1, 0.25f).Ease(EaseKind::OutBack);
    });
}
