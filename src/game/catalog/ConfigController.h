// Loads everything that the game contains: every catalogue once, then what the remote configuration changes on single
// islands. What is fetched later counts from the next start on.
#pragma once

#include "game/core/GameManager.h"

class ConfigController : public GameManager {
public:
    void Initialize() override;

private:
    void UpdateRemoteConfigMap();
};
