// A bubble with an item's icon above an object on the island, for what the object needs or gives. A tap on the
// bubble counts as a tap on the object. Its template is `farm/Bubble`.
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
