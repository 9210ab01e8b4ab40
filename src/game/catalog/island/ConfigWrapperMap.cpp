#include "game/catalog/island/ConfigWrapperMap.h"

void ConfigWrapperMap::LoadConfig() { maps.Add(RemoteSettings::GetConfigArray<MapData>("ConfigMapDatas"), &MapData::mapId); }

Found<MapData> ConfigWrapperMap::GetMapDataByFinalQuest(std::string_view questId) {
    for (const auto& map : GetAllMapDatas())
        if (map->finalQuest == questId) return map;
    return {};
}
