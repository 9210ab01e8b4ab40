// One of the two looks of the sale that is made to measure: its contents side by side, and what they are worth.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/offers/SaleElement.h"

class SaleConversionPanel : public Component {
public:
    void Show(const Pack& pack);

private:
    std::vector<Handle<SaleElement>> elements;
    Handle<Text> textXValue;
    DESCRIBE(SaleConversionPanel, Component, elements, textXValue)
};
