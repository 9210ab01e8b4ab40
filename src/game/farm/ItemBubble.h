// A bubble with an item's picture above something on the island: what it wants, or what it has to give. A tap on it is a
// tap on its owner. Its template is `farm/Bubble`.
#pragma once

#include "runtime/drawing/SpriteRenderer.h"

class ItemBubble : public Component {
public:
    void Show(std::string_view itemId);
    void Hide() { Object().SetActive(false); }

private:
    Handle<SpriteRenderer> icon;
    DESCRIBE(ItemBubble, Component, icon)
};
