#include "game/catalog/events/ConfigWrapperMiniEvent.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperMiniEvent::LoadConfig() {
    for (MiniEventLoop& entry : RemoteSettings::GetConfigArray<MiniEventLoop>("ConfigMiniEventLoop"))
        loopConfigs.emplace_back(std::move(entry));
    MiniEventConfigWrapper events = RemoteSettings::GetConfig<MiniEventConfigWrapper>("ConfigMiniEvent").value_or(MiniEventConfigWrapper());
    eventConfigs.Add(std::move(events.events), &MiniEventConfig::id);
    unlockQuest = events.unlockQuest;
}

Found<MiniEventLoop> ConfigWrapperMiniEvent::GetMiniEventLoop(int index) {
    const auto& loop = GetAllMiniEventConfig();
    if (loop.empty()) return {};
    const int length = int(loop.size());
    return loop[std::size_t((index % length + length) % length)];
}
