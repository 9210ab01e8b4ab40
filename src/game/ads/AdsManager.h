// Creates the objects of the template "ads/Ads", which exist until the game ends. Needs the player's class, so it
// starts after the data is loaded.
#pragma once

#include "game/core/GameManager.h"

class AdsManager : public GameManager {
public:
    void Initialize() override;
};
