// Effect for points gained in an event: a trail of sparks flies down to the event's icon.
#pragma once

#include "runtime/base/Math.h"

// `target` is a position on the screen in pixels, like that of UI objects. Ignored while an earlier effect is still running.
void SpawnAddPointEffect(Vector3 target);
