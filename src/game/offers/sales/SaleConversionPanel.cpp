#include "game/offers/sales/SaleConversionPanel.h"

REGISTER(SaleConversionPanel)

void SaleConversionPanel::Show(const Pack& pack) {
    SaleElement::ShowAll(elements, pack.Contents());
    textXValue->SetKey("sale_value", {std::to_string(pack.sale)});
}
