// Plays a short particle effect at a position in the world, such as wood chips from a felled tree.
#pragma once

#include "runtime/scene/Template.h"

void PlayParticleEffect(const Template& effect, Vector3 worldPosition);
