// Base of UI components, which lie on a canvas.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

// State that is passed down the tree while a canvas is drawn.
struct DrawPass {
    DrawList& list;
    float alpha = 1;
};

// State that is passed down the tree during a hit test.
struct TouchPass {
    Vector2 point;  // in the world coordinates of the canvas
    bool blocksTouches = true;
    bool isInside = true;  // false if a mask above clips the point
};

class UIComponent : public Component {
public:
    // Draw may change the pass for the children; AfterChildren restores it. Touch does the same for hit tests, on a copy.
    virtual void Draw([[maybe_unused]] DrawPass& pass) const {}
    virtual void AfterChildren([[maybe_unused]] DrawPass& pass) const {}
    virtual void Touch([[maybe_unused]] TouchPass& pass) const {}
    virtual bool CatchesTouches() const { return false; }

    // Called once per frame for every active object: first Fit, children before parents, to adapt sizes to the content;
    // then Arrange, parents before children, to place the children.
    virtual void Fit() {}
    virtual void Arrange() {}
    // The size that the content needs; 0 = no preference.
    virtual Vector2 PreferredSize() const { return {}; }

protected:
    DESCRIBE(UIComponent, Component)
};

Vector2 PreferredSizeOf(const SceneObject& object);
