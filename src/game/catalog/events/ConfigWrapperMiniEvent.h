// The mini events (short discounts), and the loop in which they follow each other.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/events/MiniEventConfig.h"

class ConfigWrapperMiniEvent : public ConfigWrapper<ConfigWrapperMiniEvent> {
public:
    void LoadConfig() override;

    // Accepts any index, because the loop repeats in both directions. Returns nothing only if the loop is empty.
    static Found<MiniEventLoop> GetMiniEventLoop(int index);
    static const std::vector<Found<MiniEventLoop>>& GetAllMiniEventConfig() { return Instance().loopConfigs; }
    static Found<MiniEventConfig> GetMiniEventConfig(std::string_view id) { return Instance().eventConfigs.Find(id); }
    // The quest that unlocks all mini events.
    static const std::string& UnlockQuest() { return Instance().unlockQuest; }

private:
    std::vector<Found<MiniEventLoop>> loopConfigs;
    Records<MiniEventConfig> eventConfigs;
    std::string unlockQuest;
};
