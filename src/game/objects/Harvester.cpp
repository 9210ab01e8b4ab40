#include "game/objects/Harvester.h"

#include "game/island/MapManager.h"

const ZoneData* GetCurrentZone() { return MapManager::Instance()->GetZoneData(FindHarvester(CharacterName::Peter)->CellPos()); }
