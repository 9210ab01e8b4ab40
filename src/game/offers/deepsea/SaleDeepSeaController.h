// HUD icon of the deep-sea offer, which starts when a certain quest is completed. On islands loaded later, the icon
// is visible only to players who have bought something.
#pragma once

#include "game/offers/OfferIcon.h"

class SaleDeepSeaController : public OfferIcon {
public:
    void OnClickOpenSale();
    void HandleMessage(const Message& message) override;

private:
    void Begin() override;
    void Refresh() override;

    bool isOffered = false;
    DESCRIBE(SaleDeepSeaController, OfferIcon, OnClickOpenSale)
};
