/*
 * Answers a request for more gems by opening the shop directly.
 */
#include "game/offers/OfferChains.h"

#include "game/store/shop/ShopPanel.h"

REGISTER(OfferChains)

void OfferChains::OnClickAddGem() { ShopPanel::StaticShow(); }
