// One row in the list of a chest's possible contents, with its chance.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class ChestElement : public Component {
public:
    void InitData(const CountObject& data, int randomRate);

private:
    Handle<Image> iconItem;
    Handle<Text> rateText, quantityText, nameText;
    DESCRIBE(ChestElement, Component, iconItem, rateText, quantityText, nameText)
};
