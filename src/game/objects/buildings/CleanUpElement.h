// A piece of the scenery around a building that is there at some of its levels: rubble before, flowers after.
#pragma once

#include "runtime/scene/Component.h"

class CleanUpElement : public Component {
public:
    void SetUpByLevel(int level);
    void ChangeStateByLevelUp(int level);  // it fades

private:
    bool IsThereAt(int level) const { return std::ranges::count(activeLevel, level) > 0; }

    std::vector<int> activeLevel;
    Handle<SceneObject> avatarHolder;  // above its pictures
    bool isActive = false;
    DESCRIBE(CleanUpElement, Component, activeLevel, avatarHolder)
};
