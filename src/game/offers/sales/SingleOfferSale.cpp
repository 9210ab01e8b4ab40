#include "game/offers/sales/SingleOfferSale.h"

REGISTER(SingleOfferSale)

void SingleOfferSale::FillPage(const Pack& pack) {
    textSale->SetKey("sale_more", {std::to_string(pack.sale)});
    mainElement->Hide();
    std::vector<CountObject> others;
    for (const CountObject& item : pack.Contents()) {
        if (item.id == mainItem) mainElement->Show(item);
        else others.push_back(item);
    }
    SaleElement::ShowAll(sideElements, others);
    buttonBuy->SetupPack(pack.name);
}
