// The surface on which the game is shown, known with and without a window.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Math.h"
#include "runtime/base/Run.h"

class Screen {
public:
    // In pixels. Points of the screen count from its lower left corner.
    static Vector2Int Size();
    static void SetSize(Vector2Int pixels);
    static inline PerRun<Event<>> onResized;
};
