#include "game/catalog/events/ConfigWrapperEventGarden.h"

#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"

void ConfigWrapperEventGarden::LoadConfig() {
    eventGardens.Add(RemoteSettings::GetConfigArray<EventGarden>("EventGarden"), &EventGarden::id);
    // The remote list may lack the garden that the player has started, so packaged gardens are added.
    const std::string packaged = TextAssetHolder::GetTextAssetContent("Config/EventGarden");
    if (packaged.empty()) return;
    for (const EventGarden& garden : JsonHelper::ArrayFromJson<EventGarden>(packaged))
        if (!eventGardens.Find(garden.id)) eventGardens.Add(garden.id, Found<EventGarden>(garden));
}
