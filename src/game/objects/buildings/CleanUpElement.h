// Scenery around a building that is visible only at certain levels, such as rubble at first and flowers later.
#pragma once

#include "runtime/scene/Component.h"

class CleanUpElement : public Component {
public:
    void SetUpByLevel(int level);
    void ChangeStateByLevelUp(int level);  // fades in or out

private:
    bool IsThereAt(int level) const { return std::ranges::count(activeLevel, level) > 0; }

    std::vector<int> activeLevel;
    Handle<SceneObject> avatarHolder;  // parent of its sprites
    bool isActive = false;
    DESCRIBE(CleanUpElement, Component, activeLevel, avatarHolder)
};
