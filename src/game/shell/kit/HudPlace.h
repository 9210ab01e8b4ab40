// One of the HUD's places for icons. It takes no more room than its icons need, so that the island behind can be touched.
// What does not fit scrolls, and an arrow at that end says so and turns on.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/ScrollView.h"

class HudPlace : public Component {
public:
    void BringIntoView(const SceneObject& icon);
    void OnClickBack() { scroll->Turn(-1); }
    void OnClickOn() { scroll->Turn(1); }

    void OnLateFrame() override;

protected:
    virtual void FitWindow();  // to the icons, within the place

    Handle<SceneObject> window, icons;

private:
    SceneEvent onBringIntoView;    // what may lie over the place goes away
    Handle<ScrollView> scroll;     // fills the window
    Handle<SceneObject> back, on;  // the arrows
    DESCRIBE(HudPlace, Component, window, icons, scroll, onBringIntoView, back, on, OnClickBack, OnClickOn)
};
