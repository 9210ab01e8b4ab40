// One tab of the build menu: its button on the upper edge, and the page that belongs to it.
#pragma once

#include "runtime/scene/SceneEvent.h"

class BuildingUIGroup : public Component {
public:
    bool OnlyShowInMap1() const { return onlyShowInMap1; }
    void Choose();
    void Leave(bool hasNews = false);

private:
    Handle<SceneObject> tab;     // the page
    Handle<SceneObject> header;  // marks the chosen button
    Handle<SceneObject> icon, noti;
    bool onlyShowInMap1 = true;
    SceneEvent onClose;  // its page is left
    DESCRIBE(BuildingUIGroup, Component, tab, header, icon, noti, onlyShowInMap1, onClose)
};
