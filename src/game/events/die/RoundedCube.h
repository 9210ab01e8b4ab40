// The body of a die: a cube with round edges. Each of its six parts is one face, in the order of their numbers, with its
// picture upright.
#pragma once

#include "game/events/die/MeshHolder.h"

class RoundedCube : public MeshHolder {
protected:
    Mesh Make() const override;

private:
    float edge = 1;
    float rounding = 0.2f;  // the radius of its edges
    DESCRIBE(RoundedCube, MeshHolder, edge, rounding)
};
