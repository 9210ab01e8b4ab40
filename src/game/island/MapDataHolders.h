// Places that scenes name, so that tutorials can point at them.
#pragma once

#include "runtime/scene/Component.h"

// A cell of the island, such as that of the tree to be felled first.
class Vector2IntHolder : public Component {
public:
    Vector2Int Vector() const { return vector; }

private:
    Vector2Int vector;
    DESCRIBE(Vector2IntHolder, Component, vector)
};

// A point of the world to look at.
class Vector3Holder : public Component {
public:
    Vector3 Vector() const { return vector; }
    void SetPosition() { Object().SetPosition(vector); }

private:
    Vector3 vector;
    DESCRIBE(Vector3Holder, Component, vector, SetPosition)
};

// One of two places that belong together.
class Teleporter : public Component {
private:
    Handle<Teleporter> otherSide;
    Handle<SceneObject> anchor;
    bool canTeleport = true;
    DESCRIBE(Teleporter, Component, otherSide, anchor, canTeleport)
};
