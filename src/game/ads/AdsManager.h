// Starts advertising, once the player's class is known: the objects of the template "ads/Ads" live as long as the run.
#pragma once

#include "game/core/GameManager.h"

class AdsManager : public GameManager {
public:
    void Initialize() override;
};
