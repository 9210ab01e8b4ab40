// Decides what a player who is short of gems or energy is shown first: a running sale (once per run of the game), the
// ladder of energy, a flash sale, and in the end the gem shop or the build menu's energy tab.
#pragma once

#include "game/shell/SceneRoles.h"

class OfferChains : public Component, public GemOffers, public EnergyOffers {
public:
    void OnClickAddGem() override;
    void OfferFlashGems() override;
    void OnClickAddEnergy() override;
    // A job cannot be paid: a moment later, the offers take their turns with whatever else wants to be shown.
    void OnLackEnergy() override;
    void OnClickSaleIcon();

private:
    void QueueEnergyOffers();

    DESCRIBE(OfferChains, Component, OnClickSaleIcon)
};
