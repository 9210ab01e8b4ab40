/*
 * Contributes at most one offer whenever the news is collected, and stops once one of its offers
 * has been opened.
 */
#include "game/offers/AutoOpenSale.h"

#include "game/offers/fund/GrowthPackController.h"
#include "game/offers/piggy/PiggyController.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AutoOpenSale)

void AutoOpenSale::AddNews(std::vector<News>& news) {
    if (hasShownOffer || !DataWrapperInfo::IsAtHome()) return;
    auto offer = FirstDue();
    if (!offer) return;
    // The flag is set on opening, not on collecting, so an offer that the queue has not opened can
    // be proposed again next time.
    offer->open = [this, open = offer->open] {
        hasShownOffer = true;
        return open();
    };
    news.push_back(*std::move(offer));
}

std::optional<News> AutoOpenSale::FirstDue() {
    const Handle<SaleCollectionPanel> sales = SaleCollectionPanel::Instance();
    // The order of the active panels decides which sale wins if several are due.
    for (const Handle<BaseSalePopup>& sale : sales->GetActivePanels())
        if (sale->IsDueOnLoadMap()) return sales->OfferOf(*sale);
    const auto fullBank = PiggyController::Instance()->OfferOnLoadMap();
    return fullBank ? fullBank : GrowthPackController::Instance()->OfferOnLoadMap();
}
