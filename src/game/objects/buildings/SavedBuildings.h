// Places the buildings of an island: those of its map, according to their saved state, and those that the player has built.
#pragma once

#include "game/island/SavedObjects.h"
#include "runtime/scene/Component.h"

class SavedBuildings : public Component, public SavedObjects {
public:
    void PlaceOn(MapManager& island) override;

private:
    static void PlaceMapBuildings(MapManager& island, std::set<std::string>& placed);
    static void PlacePlayerBuildings(MapManager& island, std::set<std::string>& placed);
    DESCRIBE(SavedBuildings, Component)
};
