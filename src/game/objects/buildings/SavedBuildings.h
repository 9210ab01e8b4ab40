// Places the buildings of an island: those of its map, according to their saved state, and those that the player has built.
#pragma once

#include "game/island/SavedThings.h"
#include "runtime/scene/Component.h"

class SavedBuildings : public Component, public SavedThings {
public:
    void PlaceOn(MapManager& island) override;

private:
    static void PlaceThoseOfTheMap(MapManager& island, std::set<std::string>& placed);
    static void PlaceThoseOfThePlayer(MapManager& island, std::set<std::string>& placed);
    DESCRIBE(SavedBuildings, Component)
};
