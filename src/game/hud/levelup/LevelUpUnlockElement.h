// One thing that a new level brings. It has a fixed place in the row, and pops up there in its turn.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LevelUpUnlockElement : public Component {
public:
    // Hides the element until `Show`.
    void Init(const std::string& id, int level, int quantity);
    void Show();

private:
    Handle<SceneObject> root;
    Handle<Image> icon;
    Handle<Text> textName, textQuantity;  // both optional
    float durationScale = 0.3f;
    DESCRIBE(LevelUpUnlockElement, Component, root, icon, textName, textQuantity, durationScale)
};

// Shows an object by scaling it up, slightly too large at first.
void PopIn(SceneObject& object, float seconds);
