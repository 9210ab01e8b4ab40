// Suits a list to what it holds: a short one stands still and may shrink its window, one of large pictures rests with whole ones.
// Leads the player to a row.
#pragma once

#include "runtime/ui/ScrollView.h"

class ScrollViewHelper : public Component {
public:
    // For the caller to start or await; it ends when the row is in view. The player cannot drag while the list moves.
    Routine MakeElementVisible(Handle<SceneObject> element, float delay = 0);
    // As the first one in sight.
    void ScrollToElement(const SceneObject& element);

    void OnCreated() override { scroll = Get<ScrollView>(); }
    void OnFrame() override;

private:
    bool Holds(const SceneObject& element) const;
    void Resize();
    void Settle();

    bool horizontal = false;  // the directions in which the window shrinks
    bool vertical = false;
    bool resize = false;
    bool restsWhole = false;  // of a row of equally wide elements: where the player lets go, it settles on the nearest one
    float timeToVisible = 0.5f;
    Handle<ScrollView> scroll;
    Vector2 fullSize;  // of the window, once it is laid out
    int frames = 0;
    Tween move, settling;
    float secondsAtRest = 0;
    DESCRIBE(ScrollViewHelper, Component, horizontal, vertical, resize, restsWhole, timeToVisible)
};
