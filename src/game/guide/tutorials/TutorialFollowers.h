// Components that keep a tutorial's hand or spotlight on its target while the target or the camera moves.
#pragma once

#include "runtime/scene/Named.h"

// Follows an object. On a screen canvas, it stays where the target is tapped, be it a button or an object on the
// island, and never leaves the screen. Without a target, it does not move.
class FollowObjectTut : public Component {
public:
    void SetTarget(Handle<SceneObject> newTarget);

    void OnEnabled() override;
    void OnLateFrame() override { Follow(); }

private:
    void Follow();

    Named<> target;
    Vector3 offset;
    // If positive, the follower takes the size of its target plus this margin. Otherwise it keeps its own size.
    float around = 0;
    Handle<SceneObject> found;
    DESCRIBE(FollowObjectTut, Component, target, offset, around, SetTarget)
};

// Marks a row of a list. A follower scrolls the list until the row is visible.
class FocusInTut : public Component {
    DESCRIBE(FocusInTut, Component)
};

// Follows a point on the island.
class FollowPositionTut : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 position;
    bool isCanvasOverlay = true;  // true if the follower is on a screen canvas
    DESCRIBE(FollowPositionTut, Component, position, isCanvasOverlay)
};

// Follows the island's camera.
class FollowCameraTut : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 offset;
    DESCRIBE(FollowCameraTut, Component, offset)
};
