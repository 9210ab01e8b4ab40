// Chooses the offer for a player who has too few gems or too little energy: a running sale (once per run), the energy
// ladder, a flash sale, or finally the gem shop or the build menu's energy tab.
#pragma once

#include "game/shell/SceneRoles.h"

class ShortageOffers : public Component, public GemAndEnergyOffers {
public:
    void OnClickAddGem() override;
    void OfferFlashGems() override;
    void OnClickAddEnergy() override;
    // Called when there is not enough energy for a job. After a short delay, adds an offer to the popup queue.
    void OnLackEnergy() override;
    // Opens the first running sale. Unused so far, because the HUD's sale icon prefers the season's sale (SaleCollectionController).
    // Wire this to a sale icon without that preference.
    void OnClickSaleIcon();

private:
    void QueueEnergyOffers();

    DESCRIBE(ShortageOffers, Component, OnClickSaleIcon)
};
