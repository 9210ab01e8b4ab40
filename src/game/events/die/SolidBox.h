// A box in space: the die as it bumps into things, or an area to aim at.
#pragma once

#include "game/events/die/Space.h"
#include "runtime/scene/Component.h"

class SolidBox : public Component {
public:
    Vector3 Size() const { return size * Object().World().Scale().x; }
    // The area along the world's axes that holds all of it.
    Box Bounds() const;

private:
    Vector3 center;
    Vector3 size{1, 1, 1};
    DESCRIBE(SolidBox, Component, center, size)
};

// What the body of the same object keeps others out of. It must have no dents.
class SolidMesh : public Component {
    DESCRIBE(SolidMesh, Component)
};
