// "x5": how many cards a pack holds.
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
