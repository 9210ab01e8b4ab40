// A minimal ad manager for the sample scenes, without placements and without a player's data.
#pragma once

#include "game/ads/requests/VyrAdManager.h"
#include "runtime/scene/Singleton.h"

class CustomAdsController : public VyrAdManager, public Singleton<CustomAdsController> {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(CustomAdsController, VyrAdManager)
};
