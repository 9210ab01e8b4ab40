// One of the two layouts of SaleConversion: shows the contents side by side, and their value.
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
