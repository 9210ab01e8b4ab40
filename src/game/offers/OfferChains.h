// Decides what a player who is short of gems is shown first.
#pragma once

#include "game/shell/SceneRoles.h"

class OfferChains : public Component, public GemOffers {
public:
    void OnClickAddGem() override;

    DESCRIBE(OfferChains, Component)
};
