// Shows the player what one kind of object in the earth is worth. Template: minigames/eggminer/Worth.
#pragma once

#include "minigames/eggminer/Egg.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class EggWorth : public Component {
public:
    void OnEnabled() override;

private:
    EggsMiner::TypeEgg kind = EggsMiner::TypeEgg::Egg_golden_small;
    Handle<Image> picture;
    Handle<SceneObject> star;  // beside points
    Handle<SceneObject> gift;  // in a bubble
    Handle<Text> words;
    DESCRIBE(EggWorth, Component, kind, picture, star, gift, words)
};
