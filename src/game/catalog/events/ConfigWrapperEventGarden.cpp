#include "game/catalog/events/ConfigWrapperEventGarden.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperEventGarden::LoadConfig() {
    eventGardens.Add(RemoteSettings::GetConfigArray<EventGarden>("EventGarden"), &EventGarden::id);
}
