// One reward in a list: its picture, how many, and its name where there is room. Templates: rewards/RewardElement (a
// card) and rewards/RewardElementSmall.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class RewardElement : public Component {
public:
    void Init(std::string_view id, int quantity);

    // Shows the rewards as the children of `holder`, or in them: cells are made when they lack, and those left over are hidden.
    static void Fill(SceneObject& holder, const Template& cell, const std::vector<CountObject>& rewards);
    // They spring out of a box, each a little more slowly than the one before.
    static void PopUp(SceneObject& holder);

    // The names of what only an event knows, such as the pieces of a minigame, by their pictures.
    static inline PerRun<std::map<std::string, std::string, std::less<>>> ownNames;

private:
    Handle<Text> textName;  // optional
    Handle<Text> textQuantity;
    Handle<Image> icon;
    DESCRIBE(RewardElement, Component, textName, textQuantity, icon)
};
