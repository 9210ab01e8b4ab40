#include "game/catalog/island/ConfigWrapperMap.h"

#include "game/save/quests/DataWrapperQuest.h"

void ConfigWrapperMap::LoadConfig() { maps.Add(RemoteSettings::GetConfigArray<MapData>("ConfigMapDatas"), &MapData::mapId); }

Found<MapData> ConfigWrapperMap::GetMapDataByFinalQuest(std::string_view questId) {
    for (const auto& map : GetAllMapDatas())
        if (map->finalQuest == questId) return map;
    return {};
}

int ConfigWrapperMap::GetNumberMapComplete() {
    return int(
        std::ranges::count_if(GetAllMapDatas(), [](const auto& map) { return DataWrapperQuest::IsQuestCompleted(map->finalQuest); }));
}
