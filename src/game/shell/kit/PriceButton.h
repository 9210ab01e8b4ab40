// Button that shows a price: the currency's icon and the amount. Violet when it costs gems, otherwise green. The owner of the button takes
// the price, or calls OpenGemOffers if the player has too few gems.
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
    bool isLocked = false;  // keeps the colour of its template
    DESCRIBE(PriceButton, Component, icon, price, isLocked)
};
