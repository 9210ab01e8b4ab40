// The arrow that points at what the player is looking for. Its component derives from this; without one nothing points.
#pragma once

#include "runtime/scene/Scene.h"

class FindArrow {
public:
    virtual ~FindArrow() = default;
    virtual void Show(SceneObject& target, float offset) = 0;
    virtual void Hide() = 0;

    static void PointAt(SceneObject& target, float offset) {
        if (const auto arrow = Scenes::FindFirst<FindArrow>(true)) arrow->Show(target, offset);
    }
    static void HideAll() {
        if (const auto arrow = Scenes::FindFirst<FindArrow>(true)) arrow->Hide();
    }
};
