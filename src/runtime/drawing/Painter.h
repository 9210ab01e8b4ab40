// Composes one picture: every camera with what it sees, then what lies flat on the screen.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/DrawList.h"

class Painter {
public:
    static void Paint(DrawList& list);
    // For the interface's canvases that lie on the screen, above all cameras.
    static inline PerRun<Event<DrawList&>> onOverlays;
};
