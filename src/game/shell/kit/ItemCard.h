// A card with the picture, the name and the amount of one item, as it lies in shops, stores and workshops.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ItemCard : public Component {
public:
    void Show(std::string_view id, int amount = 0);  // without an amount: only what it is
    void Show(const CountObject& item) { Show(item.id, item.count); }
    // Grey, behind a lock that says what opens it.
    void ShowLocked(std::string_view why);

private:
    Handle<Image> icon;
    Handle<Text> name;
    Handle<Text> amount;
    Handle<SceneObject> lock;
    Handle<Text> reason;
    DESCRIBE(ItemCard, Component, icon, name, amount, lock, reason)
};
