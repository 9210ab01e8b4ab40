// One possible content of a chest, floating next to it in a bubble.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class BubbleChest : public Component {
public:
    void InitData(const CountObject& data);
    // Grows to full size within this time, then floats up and down until it is hidden.
    void Appear(float seconds);

    void OnCreated() override { startPos = Object().GetRect().position; }

private:
    Routine Float();

    Handle<Image> bubbleIcon;
    Handle<Text> quantityText;
    Vector2 startPos;
    DESCRIBE(BubbleChest, Component, bubbleIcon, quantityText)
};
