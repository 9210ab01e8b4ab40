// Interface for placing one kind of saved objects, such as buildings, piles, plots or animals. Implemented by components on the object
// "Saved" of the template `island/Island`.
#pragma once

class MapManager;

class SavedObjects {
public:
    virtual ~SavedObjects() = default;
    // Called once while the island is loaded. Calls `MapManager::PlaceSaved` for each saved record.
    virtual void PlaceOn(MapManager& island) = 0;
};
