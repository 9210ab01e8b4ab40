// One thing that a new level brings. It keeps its place in the row, and pops up there when its moment comes.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LevelUpUnlockElement : public Component {
public:
    // Hides it until `Show`.
    void Init(const std::string& id, int level, int quantity);
    void Show();

private:
    Handle<SceneObject> root;
    Handle<Image> icon;
    Handle<Text> textName, textQuantity;  // both optional
    float durationScale = 0.3f;
    DESCRIBE(LevelUpUnlockElement, Component, root, icon, textName, textQuantity, durationScale)
};

// Appears by growing a little too large.
void PopIn(SceneObject& object, float seconds);
