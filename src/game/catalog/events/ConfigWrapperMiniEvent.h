// The short discounts, and the loop in which they follow each other.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/events/MiniEventConfig.h"

class ConfigWrapperMiniEvent : public ConfigWrapper<ConfigWrapperMiniEvent> {
public:
    void LoadConfig() override;

    // The loop goes on for ever, in both directions; nothing only when it is empty.
    static Found<MiniEventLoop> GetMiniEventLoop(int index);
    static const std::vector<Found<MiniEventLoop>>& GetAllMiniEventConfig() { return Instance().loopConfigs; }
    static Found<MiniEventConfig> GetMiniEventConfig(std::string_view id) { return Instance().eventConfigs.Find(id); }
    // The quest that opens them all.
    static const std::string& UnlockQuest() { return Instance().unlockQuest; }

private:
    std::vector<Found<MiniEventLoop>> loopConfigs;
    Records<MiniEventConfig> eventConfigs;
    std::string unlockQuest;
};
