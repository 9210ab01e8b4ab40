// One reward in a list: icon, amount and, if there is room, its name. Templates: rewards/RewardElement (a card) and
// rewards/RewardElementSmall.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class RewardElement : public Component {
public:
    void Init(std::string_view id, int quantity);

    // Shows the rewards in the children of `holder`. Missing cells are created, unused ones are hidden.
    static void Fill(SceneObject& holder, const Template& cell, const std::vector<CountObject>& rewards);
    // Animates the cells as if they came out of a box, each a little more slowly than the one before.
    static void PopUp(SceneObject& holder);

    // Text keys for items that only an event knows, such as the pieces of a minigame, by item ID.
    static inline PerRun<std::map<std::string, std::string, std::less<>>> ownNames;

private:
    Handle<Text> textName;  // optional
    Handle<Text> textQuantity;
    Handle<Image> icon;
    DESCRIBE(RewardElement, Component, textName, textQuantity, icon)
};
