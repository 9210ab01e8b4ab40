// One ingredient of a recipe: how many the player has, in green or red, and how many are needed. A tap shows where to get it.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MaterialUI : public Component {
public:
    void Init(const CountObject& needed);
    void Find();

private:
    std::string id;
    Handle<Image> icon;
    Handle<Text> countText;
    DESCRIBE(MaterialUI, Component, icon, countText, Find)
};
