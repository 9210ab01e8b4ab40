// What keeps a tutorial's hand or spotlight on its target, however that and the camera move.
#pragma once

#include "runtime/scene/Named.h"

// On an object. A follower on the screen keeps to where the target is tapped, be it a button or a thing on the island, and
// never leaves the screen. Without a target it stays where it is.
class FollowObjectTut : public Component {
public:
    void SetTarget(Handle<SceneObject> newTarget);

    void OnEnabled() override;
    void OnLateFrame() override { Follow(); }

private:
    void Follow();

    Named<> target;
    Vector3 offset;
    float around = 0;  // a light with this reaches so far beyond its target, however large that is; else it keeps its own size
    Handle<SceneObject> found;
    DESCRIBE(FollowObjectTut, Component, target, offset, around, SetTarget)
};

// Marks a row of a list that a follower has to scroll into view.
class FocusInTut : public Component {
    DESCRIBE(FocusInTut, Component)
};

// On a point of the island.
class FollowPositionTut : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 position;
    bool isCanvasOverlay = true;  // the follower lies on the screen
    DESCRIBE(FollowPositionTut, Component, position, isCanvasOverlay)
};

// On the island's camera.
class FollowCameraTut : public Component {
public:
    void OnLateFrame() override;

private:
    Vector3 offset;
    DESCRIBE(FollowCameraTut, Component, offset)
};
