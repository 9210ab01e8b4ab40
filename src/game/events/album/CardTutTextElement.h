// Shows how many cards a pack contains: "x5".
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Text.h"

class CardTutTextElement : public Component {
public:
    void OnEnabled() override;

private:
    Handle<Text> text;
    int packId = 0;
    DESCRIBE(CardTutTextElement, Component, text, packId)
};
