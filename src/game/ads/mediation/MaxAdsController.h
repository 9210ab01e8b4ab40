// This game's source of mediated advertisements: it knows who the player is.
#pragma once

#include "game/ads/mediation/MaxAdsRouter.h"

class MaxAdsController : public MaxAdsRouter {
protected:
    std::string GetTargetLevel() const override;
    std::string GetGroup() const override;
    std::string GetSubGroup() const override { return ""; }
    std::string GetUserType() const override;

    DESCRIBE(MaxAdsController, Component)
};
