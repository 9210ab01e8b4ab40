// Base of everything that lives on a canvas.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

// What the canvas hands down its tree while it draws.
struct DrawPass {
    DrawList& list;
    float alpha = 1;
};

// The same while it looks for what lies under the pointer.
struct TouchPass {
    Vector2 point;  // in the canvas's world
    bool blocksTouches = true;
    bool isInside = true;  // of all masks above
};

class InterfacePart : public Component {
public:
    // Around the children: draws behind them, changes what they inherit, puts it back.
    virtual void Draw([[maybe_unused]] DrawPass& pass) const {}
    virtual void AfterChildren([[maybe_unused]] DrawPass& pass) const {}
    virtual void Touch([[maybe_unused]] TouchPass& pass) const {}
    virtual bool CatchesTouches() const { return false; }

    // Called for every active object once per frame, children first and then parents first: what fits itself around
    // its content does so in the first round, what places its children in the second.
    virtual void Fit() {}
    virtual void Arrange() {}
    // The size it would like to have; 0 where it does not mind.
    virtual Vector2 PreferredSize() const { return {}; }

protected:
    DESCRIBE(InterfacePart, Component)
};

Vector2 PreferredSizeOf(const SceneObject& object);
