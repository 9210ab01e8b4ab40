// A button that says what it costs: a coin or a gem, and how many. Gems make it violet.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class PriceButton : public Component {
public:
    // A price of 0 reads "Free".
    void Show(std::string_view currencyId, int price);

private:
    Handle<Image> icon;
    Handle<Text> price;
    bool isLocked = false;  // keeps its own colour
    DESCRIBE(PriceButton, Component, icon, price, isLocked)
};
