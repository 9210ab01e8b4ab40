// Loads all catalogues, and then the remote configuration's changes for single islands. Values fetched later are used at the next start.
#pragma once

#include "game/core/GameManager.h"

class ConfigController : public GameManager {
public:
    void Initialize() override;

private:
    void UpdateRemoteConfigMap();
};
