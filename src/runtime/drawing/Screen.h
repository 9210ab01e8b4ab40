// The surface on which the game is shown. Its size is known with and without a window.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Math.h"
#include "runtime/base/Run.h"

class Screen {
public:
    // In pixels. Screen points count from the lower left corner.
    static Vector2Int Size();
    static void SetSize(Vector2Int pixels);
    static inline PerRun<Event<>> onResized;
};
