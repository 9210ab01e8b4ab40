// Positions that scenes define, for tutorials to point at.
#pragma once

#include "runtime/scene/Component.h"

// A cell of the island, such as that of the first tree to fell.
class Vector2IntHolder : public Component {
public:
    Vector2Int Vector() const { return vector; }

private:
    Vector2Int vector;
    DESCRIBE(Vector2IntHolder, Component, vector)
};

// A position in the world.
class Vector3Holder : public Component {
public:
    Vector3 Vector() const { return vector; }
    void SetPosition() { Object().SetPosition(vector); }

private:
    Vector3 vector;
    DESCRIBE(Vector3Holder, Component, vector, SetPosition)
};

// One of two connected places. Unused so far.
class Teleporter : public Component {
private:
    Handle<Teleporter> otherSide;
    Handle<SceneObject> anchor;
    bool canTeleport = true;
    DESCRIBE(Teleporter, Component, otherSide, anchor, canTeleport)
};
