// All islands: first those of the story, in the order in which the player reaches them, then the event islands.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/core/RemoteSettings.h"

class ConfigWrapperMap : public ConfigWrapper<ConfigWrapperMap> {
public:
    void LoadConfig() override;

    static const std::vector<Found<MapData>>& GetAllMapDatas() { return Instance().maps.All(); }
    static Found<MapData> GetMapDataById(int mapId) { return Instance().maps.Find(mapId); }
    static Found<MapData> GetMapDataByFinalQuest(std::string_view questId);

    // Reads a list that every island has for itself, and returns the records of all islands.
    template<class T> static std::vector<T> ReadOfAllIslands(const std::string& key) {
        std::vector<T> all;
        for (const auto& island : GetAllMapDatas())
            for (T& record : RemoteSettings::GetConfigDataByMap<T>(key, island->mapId)) all.push_back(std::move(record));
        return all;
    }

private:
    Records<MapData, int> maps;
};
