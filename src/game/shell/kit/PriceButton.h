// Button that shows a price: the currency's icon and the amount. Violet when it costs gems, otherwise green. The owner of the button takes
// the price, or calls OpenGemOffers if the player has too few gems.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class PriceButton : public Component {
public:
    // A price of 0 reads "Free". If a click on any button replaces it by a price in gems, calls `LockBriefly`.
    void Show(std::string_view currencyId, int price);
    // Disables the button for 1.5 seconds. For clicks that have changed the price or what it is for: the player may go on clicking there.
    void LockBriefly();

private:
    Handle<Image> icon;
    Handle<Text> price;
    bool isLocked = false;            // keeps the colour of its template
    std::optional<double> freeSince;  // real seconds; empty while there is a price
    DESCRIBE(PriceButton, Component, icon, price, isLocked)
};
