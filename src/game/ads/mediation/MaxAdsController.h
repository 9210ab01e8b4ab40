// The MaxAdsRouter of this game. Adds data about the player to the reports.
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
