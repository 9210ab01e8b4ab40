// A box in 3D: the collision shape of the die, or an area in which random points are chosen.
#pragma once

#include "game/events/die/Math3D.h"
#include "runtime/scene/Component.h"

class BoxVolume : public Component {
public:
    Vector3 Size() const { return size * Object().World().Scale().x; }
    // Returns the bounding box, parallel to the world's axes.
    Box Bounds() const;

private:
    Vector3 center;
    Vector3 size{1, 1, 1};
    DESCRIBE(BoxVolume, Component, center, size)
};

// Makes the mesh of the same object an obstacle for the die. The mesh must be convex.
class ConvexCollider : public Component {
    DESCRIBE(ConvexCollider, Component)
};
