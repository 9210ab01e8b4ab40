// Brings the buildings of the island's map together with their records, and adds those that the player has put up.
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
