// The plainest manager of advertisements, for the sample scenes: no placements, no player.
#pragma once

#include "game/ads/requests/VyrAdManager.h"
#include "runtime/scene/Singleton.h"

class CustomAdsController : public VyrAdManager, public Singleton<CustomAdsController> {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(CustomAdsController, VyrAdManager)
};
