#include "game/catalog/island/ConfigWrapperPlant.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperPlant::LoadConfig() { plants.Add(RemoteSettings::GetConfigArray<PlantData>("ConfigPlants"), &PlantData::id); }
