// Draws a frame: first what each camera sees, then the canvases on the screen.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/Drawable.h"

class Camera;

class Painter {
public:
    // Draws the current state of all scenes in the size of the screen.
    static void Paint(DrawList& list);
    // Invoked after all cameras have drawn, for the canvases on the screen.
    static inline PerRun<Event<DrawList&>> onOverlays;

    static void Add(Drawable& drawable);
    static void Remove(Drawable& drawable);
    static void Add(SortingGroup& group);
    static void Remove(SortingGroup& group);
    // Cameras skip everything below a canvas. The canvas draws it, including effects and sprites, in the order of the
    // tree. A canvas in the world is itself a Drawable.
    static void AddCanvas(const SceneObject& canvas);
    static void RemoveCanvas(const SceneObject& canvas);

private:
    static void Paint(DrawList& list, const Camera& camera);
};
