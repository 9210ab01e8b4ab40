// Composes one picture: every camera with what it sees, then what lies flat on the screen.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/Drawable.h"

class Camera;

class Painter {
public:
    // The current state of all scenes, as large as the screen.
    static void Paint(DrawList& list);
    // For the interface's canvases that lie on the screen, above all cameras.
    static inline PerRun<Event<DrawList&>> onOverlays;

    static void Add(Drawable& drawable);
    static void Remove(Drawable& drawable);
    static void Add(SortingGroup& group);
    static void Remove(SortingGroup& group);
    // What lies below a canvas is no camera's business: the canvas draws it, effects and sprites included, in the order
    // of the tree. A canvas that stands in the world is itself a Drawable.
    static void AddCanvas(const SceneObject& canvas);
    static void RemoveCanvas(const SceneObject& canvas);

private:
    static void Paint(DrawList& list, const Camera& camera);
};
