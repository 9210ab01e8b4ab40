// Reads an island's zones and bridges from its map, converts them to the game's text, and finds mistakes in the map.
#pragma once

#include "runtime/tiles/TiledMap.h"

class IslandZones {
public:
    explicit IslandZones(const TiledMap& map);

    // Each error names the file and the object. If there are errors, do not use Text.
    const std::vector<std::string>& Errors() const { return errors; }
    std::string Text() const;

private:
    struct Zone {
        std::optional<Vector2Int> anchor;
        std::vector<Vector2Int> cells;
        std::vector<int> adjacent;
        bool liesUnderClouds = false;
    };
    struct Bridge {
        std::string id;
        std::vector<int> connects;
        std::vector<Vector2Int> deck, anchors;
    };

    void ReadZones();
    void ReadBridges();
    void CheckAdjacency();
    void CheckPlaces();
    void CheckClouds();
    void Complain(const TiledMap::Object& object, std::string_view what);

    const TiledMap& map;
    std::map<int, Zone> zones;
    std::vector<Bridge> bridges;
    std::unordered_map<Vector2Int, int> zoneOf;
    std::unordered_set<Vector2Int> walkable;
    std::vector<std::string> errors;
};
