// Area of the HUD that holds icons. It is only as large as its icons need, so that the island behind it can be touched. If the
// icons do not fit, the area scrolls, and an arrow button appears at each end where there are more.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/ScrollView.h"

class HudIconArea : public Component {
public:
    void BringIntoView(const SceneObject& icon);
    void OnClickBack() { scroll->Turn(-1); }
    void OnClickOn() { scroll->Turn(1); }

    void OnLateFrame() override;

protected:
    virtual void FitWindow();  // resizes `window` to its icons, at most to the size of this object

    Handle<SceneObject> window, icons;

private:
    SceneEvent onBringIntoView;    // for hiding what may cover the icons
    Handle<ScrollView> scroll;     // fills `window`
    Handle<SceneObject> back, on;  // the arrow buttons
    DESCRIBE(HudIconArea, Component, window, icons, scroll, onBringIntoView, back, on, OnClickBack, OnClickOn)
};
