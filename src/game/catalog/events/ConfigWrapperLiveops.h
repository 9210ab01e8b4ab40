// The lines of timed events.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/events/LiveopsConfigManager.h"

class ConfigWrapperLiveops : public ConfigWrapper<ConfigWrapperLiveops> {
public:
    void LoadConfig() override { LiveopsConfigManager::LoadConfig(); }

    static const std::vector<Found<LiveopsLine>>& GetAllLines() { return LiveopsConfigManager::GetAllLines(); }
};
