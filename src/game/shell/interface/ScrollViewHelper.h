// Suits a list to what it holds: a short one stands still and may shrink its window. Leads the player to a row.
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

    bool horizontal = false;  // the directions in which the window shrinks
    bool vertical = false;
    bool resize = false;
    float timeToVisible = 0.5f;
    Handle<ScrollView> scroll;
    Vector2 fullSize;  // of the window, once it is laid out
    int frames = 0;
    Tween move;
    DESCRIBE(ScrollViewHelper, Component, horizontal, vertical, resize, timeToVisible)
};
