// The mesh of a die: a cube with rounded edges. Each of its six parts is a face, in the order of the numbers, with its texture upright.
#pragma once

#include "game/events/die/MeshHolder.h"

class RoundedCube : public MeshHolder {
protected:
    Mesh Make() const override;

private:
    float edge = 1;
    float rounding = 0.2f;  // radius of the edges
    DESCRIBE(RoundedCube, MeshHolder, edge, rounding)
};
