// One thing that a chest may hold, floating around it in a bubble.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class BubbleChest : public Component {
public:
    void InitData(const CountObject& data);
    // Grows in its place within so many seconds, then bobs up and down for as long as it is shown.
    void Appear(float seconds);

    void OnCreated() override { startPos = Object().GetRect().position; }

private:
    Routine Float();

    Handle<Image> bubbleIcon;
    Handle<Text> quantityText;
    Vector2 startPos;
    DESCRIBE(BubbleChest, Component, bubbleIcon, quantityText)
};
