// One kind of what the player has left on an island: buildings, piles, plots, animals. Its component stands on the object
// "Saved" of the template `island/Island`, and is asked once while the island loads.
#pragma once

class MapManager;

class SavedThings {
public:
    virtual ~SavedThings() = default;
    // Calls `MapManager::PlaceSaved` for each of its records.
    virtual void PlaceOn(MapManager& island) = 0;
};
