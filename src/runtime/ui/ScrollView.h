// A viewport onto larger content, scrolled by drag or wheel. It glides on after a drag, but never past the ends.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/UIComponent.h"

class ScrollView : public UIComponent, public IPointerTarget {
public:
    // From 0 to 1: left to right, and bottom to top.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    Handle<SceneObject> Content() const { return content; }

    // Scrolls until the element is visible. The tween ends on a later frame, even if the element is visible already.
    Tween BringIntoView(const SceneObject& element, float seconds = 0.3f);
    // Scrolls until the element is the first one visible, or the end is reached.
    Tween BringToStart(const SceneObject& element, float seconds = 0.3f);
    // Scrolls until the element is in the middle, or an end is reached.
    Tween BringToMiddle(const SceneObject& element, float seconds = 0.3f);
    // Scrolls on by this many viewport sizes, or back.
    Tween Turn(int pages, float seconds = 0.3f);
    // True if there is anything to scroll.
    bool HasMore() const { return (horizontal && ScrollRange().x > 0) || (vertical && ScrollRange().y > 0); }
    bool IsGliding() const;  // true while the content still moves after a drag

    bool CatchesTouches() const override { return true; }
    bool TakesDrags() const override { return horizontal || vertical; }
    // If there is nothing to scroll, an unsteady tap stays a tap, but a swipe is still a drag and clicks nothing.
    float DragThreshold() const override { return HasMore() ? Pointer::dragThreshold : 4 * Pointer::dragThreshold; }
    // A tap stops the gliding content. Neither this tap nor the second half of a double tap presses what lies there.
    bool IgnoresPresses() const override;
    void OnDrag(Vector2 pixels) override;
    void OnFrame() override;

private:
    Vector2 ScrollRange() const;  // how much larger the content is than the viewport
    Vector2 Offset() const;       // how far the content has moved from its start position
    void SetOffset(Vector2 offset);
    Rect PlaceOf(const SceneObject& element) const;  // in the viewport's local coordinates
    Tween MoveBy(Vector2 change, float seconds);

    Handle<SceneObject> content;
    bool horizontal = false;
    bool vertical = true;
    Vector2 dragged;       // in this frame
    Vector2 glide;         // speed, in units per second
    float wheelStep = 80;  // units per notch of the wheel
    // Real seconds. The last press on this list that stopped the glide.
    double stoppedAt = std::numeric_limits<double>::lowest();
    DESCRIBE(ScrollView, UIComponent, content, horizontal, vertical, wheelStep)
};
