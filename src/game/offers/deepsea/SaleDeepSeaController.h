// The HUD's icon of the deep-sea dive, which begins with a quest. On later visits to an island it is shown only
// to players who have bought something.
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
