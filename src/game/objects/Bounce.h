// How things on the island answer with their whole body.
#pragma once

#include "runtime/scene/Tweens.h"

// It was tapped, and swells for a moment.
inline void Bounce(SceneObject& picture) {
    ScaleTo(picture, 1.15f, 0.2f).OnEnd([&picture] { ScaleTo(picture, 1, 0.2f); });
}

// It was built: a moment later it ducks and springs up again.
inline void Squash(SceneObject& picture) {
    ScaleTo(picture, Vector2{1, 0.8f}, 0.25f).Delay(0.5f).Ease(EaseKind::Linear).OnEnd([&picture] {
        ScaleTo(picture, 1, 0.25f).Ease(EaseKind::OutBack);
    });
}
