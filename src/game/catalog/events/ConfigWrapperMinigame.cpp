#include "game/catalog/events/ConfigWrapperMinigame.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperMinigame::LoadConfig() {
    auto settings = RemoteSettings::GetConfigEventSettings<ConfigEventSetting>();
    std::erase_if(settings, [](const ConfigEventSetting& setting) {
        return setting.eventName.find("Album") != std::string::npos;
    });  // settings of the card album
    minigames.Add(std::move(settings), &ConfigEventSetting::eventName);
}

std::vector<Found<ConfigEventSetting>> ConfigWrapperMinigame::GetMinigameConfigByLine(std::string_view lineId) {
    std::vector<Found<ConfigEventSetting>> found;
    std::ranges::copy_if(Instance().minigames.All(), std::back_inserter(found),
                         [&](const auto& setting) { return setting->eventName.find(lineId) != std::string::npos; });
    return found;
}
