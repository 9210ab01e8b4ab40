// A surface for the interface. On the screen it lies above all cameras and is laid out as 1280 × 720, whatever the
// window's size; before a camera it lies in front of that camera's scene; in the world it stands there like a tree.
// A canvas below another one is part of it; one on the screen with an order of its own lies apart, such as a hint that
// hangs on a button and points across a popup.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/ui/InterfacePart.h"

enum class CanvasSpace { Screen, Camera, World };
ENUM_NAMES(CanvasSpace, Screen, Camera, World)

class Canvas : public Drawable {
public:
    // Active ones on the screen, those in front last.
    static std::vector<Handle<Canvas>> OnScreen();
    // Active ones before cameras and in the world, those in front last.
    static std::vector<Handle<Canvas>> InScenes();

    CanvasSpace Space() const { return Outermost().space; }
    // 0: a window of another shape keeps the width of the interface, 1: its height.
    void SetMatch(float newMatch) { match = newMatch; }
    // Pixels of the screen per unit of the interface.
    float ScaleFactor() const;

    // What lies under a point, in front first. Points of the screen for canvases on it, else of the world.
    void CollectTouched(Vector2 point, std::vector<Handle<SceneObject>>& found) const;

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend struct Surfaces;
    const Canvas& Outermost() const;
    bool LiesApart() const;
    void FitToSurface();
    void LayOut();

    CanvasSpace space = CanvasSpace::Screen;
    float match = 1;
    bool constantPixels = false;
    DESCRIBE(Canvas, Drawable, space, match, constantPixels)
};

// Everything on a canvas that lies under a point of the screen, in front first.
std::vector<Handle<SceneObject>> InterfaceElementsAt(Vector2 screenPoint);
