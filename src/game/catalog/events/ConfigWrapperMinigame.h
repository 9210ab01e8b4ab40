// The periods in which the minigames can be played, as of the start. Unused so far: MinigameHost reads them again whenever they change.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/events/ConfigEventSetting.h"

class ConfigWrapperMinigame : public ConfigWrapper<ConfigWrapperMinigame> {
public:
    void LoadConfig() override;

    static Found<ConfigEventSetting> GetMinigameConfig(std::string_view eventName) { return Instance().minigames.Find(eventName); }
    // Returns all minigames whose name contains `lineId`.
    static std::vector<Found<ConfigEventSetting>> GetMinigameConfigByLine(std::string_view lineId);

private:
    Records<ConfigEventSetting> minigames;
};
