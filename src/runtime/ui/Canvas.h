// A surface for the UI, in one of three spaces:
// - Screen: above all cameras. It is scaled to a layout of 1280 × 720 units; see SetMatch for other aspect ratios.
// - Camera: fills the view of the main camera.
// - World: stands at a place in the world, like a sprite.
// A canvas below another one is part of it. On the screen, one with an order of its own is drawn separately, such as a
// hint that is attached to a button and points across a popup.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/ui/UIComponent.h"

enum class CanvasSpace { Screen, Camera, World };
ENUM_NAMES(CanvasSpace, Screen, Camera, World)

class Canvas : public Drawable {
public:
    // Returns the active canvases on the screen, from back to front.
    static std::vector<Handle<Canvas>> OnScreen();
    // Returns the active canvases in the other two spaces, from back to front.
    static std::vector<Handle<Canvas>> InScenes();

    CanvasSpace Space() const { return Outermost().space; }
    // In a window that is not 16:9, 0 keeps the width of the layout, and 1 (the default) keeps its height.
    void SetMatch(float newMatch) { match = newMatch; }
    // Screen pixels per UI unit.
    float ScaleFactor() const;

    // Appends the elements under a point, from front to back. The point is in screen pixels for canvases on the screen,
    // otherwise in world coordinates.
    void CollectTouched(Vector2 point, std::vector<Handle<SceneObject>>& found) const;

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend struct Surfaces;
    const Canvas& Outermost() const;
    bool IsDrawnSeparately() const;
    void FitToSurface();
    void LayOut();

    CanvasSpace space = CanvasSpace::Screen;
    float match = 1;
    DESCRIBE(Canvas, Drawable, space, match)
};

// Returns the elements of all canvases under a screen point, from front to back.
std::vector<Handle<SceneObject>> UIElementsAt(Vector2 screenPoint);
