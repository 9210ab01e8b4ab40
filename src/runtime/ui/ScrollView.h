// A window onto something larger, moved by drag or wheel. It glides on a little and never shows beyond the ends.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/ui/InterfacePart.h"
#include "runtime/ui/Pointer.h"

class ScrollView : public InterfacePart, public IPointerTarget {
public:
    // 0..1: left to right, and bottom to top.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    Handle<SceneObject> Content() const { return content; }

    // Moves until the element is in sight; ends on a later frame also when it is already.
    Tween BringIntoView(const SceneObject& element, float seconds = 0.3f);
    // Moves until the element is the first in sight, or the end is reached.
    Tween BringToStart(const SceneObject& element, float seconds = 0.3f);
    // Moves until the element is in the middle, or an end is reached.
    Tween BringToMiddle(const SceneObject& element, float seconds = 0.3f);
    // On by that many windows, or back.
    Tween Turn(int pages, float seconds = 0.3f);
    // There is more than the window shows.
    bool HasMore() const { return (horizontal && Overhang().x > 0) || (vertical && Overhang().y > 0); }

    bool CatchesTouches() const override { return true; }
    bool TakesDrags() const override { return HasMore(); }  // else an unsteady tap inside stays a tap
    bool IsGliding() const override;
    void OnDrag(Vector2 pixels) override;
    void OnFrame() override;

private:
    Vector2 Overhang() const;  // by how much the content is larger
    Vector2 Offset() const;    // of the content's upper left corner from its place at the start
    void SetOffset(Vector2 offset);
    Rect PlaceOf(const SceneObject& element) const;  // in the window's own space
    Tween MoveBy(Vector2 change, float seconds);

    Handle<SceneObject> content;
    bool horizontal = false;
    bool vertical = true;
    Vector2 dragged;  // in this frame
    Vector2 glide;    // units per second
    float wheelStep = 80;
    DESCRIBE(ScrollView, InterfacePart, content, horizontal, vertical, wheelStep)
};
