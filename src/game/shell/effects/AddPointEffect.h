// Points fly to an event's icon: a tail of sparks from above, down to where they are counted.
#pragma once

#include "runtime/base/Math.h"

// In pixels of the screen, as interface objects have it. One at a time; more are left out.
void SpawnAddPointEffect(Vector3 target);
