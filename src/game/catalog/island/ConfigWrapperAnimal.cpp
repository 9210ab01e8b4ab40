#include "game/catalog/island/ConfigWrapperAnimal.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperAnimal::LoadConfig() { animals.Add(RemoteSettings::GetConfigArray<AnimalData>("ConfigAnimals"), &AnimalData::id); }
