#include "game/save/island/DataWrapperMap.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
std::int64_t& InitTimeStamp(int mapId) {
    if (mapId < 1) throw WrongValueError("there is no island " + std::to_string(mapId));
    std::vector<std::int64_t>& stamps = DataController::Data().mapInitTimeStamps;
    if (stamps.size() < std::size_t(mapId)) stamps.resize(std::size_t(mapId));
    return stamps[std::size_t(mapId) - 1];
}
}

Record<MapState> DataWrapperMap::GetMapById(int id) {
    return FindRecord(GetAllMaps(), [&](const MapState& map) { return map.id == id; });
}
RecordList<MapState>& DataWrapperMap::GetAllMaps() { return DataController::Data().maps; }

std::int64_t DataWrapperMap::GetMapInitTimeStamp(int mapId) { return InitTimeStamp(mapId); }
void DataWrapperMap::SetMapInitTimeStamp(int mapId, std::int64_t timeStamp) { InitTimeStamp(mapId) = timeStamp; }

bool DataWrapperMap::HasMapCompleted(int mapId) {
    return DataWrapperQuest::IsQuestCompleted(ConfigWrapperMap::GetMapDataById(mapId)->finalQuest);
}

int DataWrapperMap::GetNumberMapComplete() {
    return int(std::ranges::count_if(ConfigWrapperMap::GetAllMapDatas(), [](const auto& map) { return HasMapCompleted(map->mapId); }));
}

std::vector<int> DataWrapperMap::GetMapEventId() { return RemoteSettings::GetConfigArray<int>("MapEventConfig"); }

bool DataWrapperMap::HasMapEventActive() {
    const std::vector<int> events = GetMapEventId();
    return std::any_of(events.begin(), events.end(), [](int mapId) {
        const auto map = ConfigWrapperMap::GetMapDataById(mapId);
        return map && map->unlockLevel <= DataWrapperInfo::Level() && DataWrapperQuest::IsQuestCompleted(map->unlockQuest);
    });
}
