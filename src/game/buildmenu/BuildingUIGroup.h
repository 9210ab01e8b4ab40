// One tab of the build menu: its button at the upper edge, and its page.
#pragma once

#include "runtime/scene/SceneEvent.h"

class BuildingUIGroup : public Component {
public:
    bool OnlyShowInMap1() const { return onlyShowInMap1; }
    void Choose();
    void Leave(bool hasNews = false);

private:
    Handle<SceneObject> tab;     // the page
    Handle<SceneObject> header;  // highlights the button while the tab is open
    Handle<SceneObject> icon, noti;
    bool onlyShowInMap1 = true;
    SceneEvent onClose;  // raised when the page is closed
    DESCRIBE(BuildingUIGroup, Component, tab, header, icon, noti, onlyShowInMap1, onClose)
};
