// A short effect at a place in the world, such as the chips of a felled tree.
#pragma once

#include "runtime/scene/Template.h"

void Sparkle(const Template& effect, Vector3 worldPosition);
