// Adds to a ScrollView: no scrolling while all content fits, a window that shrinks to its content, snapping to whole elements,
// and scrolling to a given element.
#pragma once

#include "runtime/ui/ScrollView.h"

class ScrollViewHelper : public Component {
public:
    // Coroutine to start or await; ends when the element is in view. The player cannot drag while the list moves.
    Routine MakeElementVisible(Handle<SceneObject> element, float delay = 0);
    // Makes the element the first visible one.
    void ScrollToElement(const SceneObject& element);

    void OnCreated() override { scroll = Get<ScrollView>(); }
    void OnFrame() override;

private:
    bool Holds(const SceneObject& element) const;
    void Resize();
    void SnapToElement();

    bool horizontal = false;  // directions in which the window shrinks if `resize` is set
    bool vertical = false;
    bool resize = false;
    bool snapsToElements = false;  // for a row of equally wide elements: snaps to the nearest one after scrolling
    float timeToVisible = 0.5f;
    Handle<ScrollView> scroll;
    Vector2 fullSize;  // size of the window after the first layout
    int frames = 0;
    Tween move, snapping;
    float secondsAtRest = 0;
    DESCRIBE(ScrollViewHelper, Component, horizontal, vertical, resize, snapsToElements, timeToVisible)
};
