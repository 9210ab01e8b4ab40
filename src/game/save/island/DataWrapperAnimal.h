// The animals on the current island. An animal is identified by its kind and its index within the kind, starting at 0.
#pragma once

#include "game/save/GameData.h"

class DataWrapperAnimal {
public:
    static Record<AnimalState> CreateAnimal(std::string_view id, Vector2Int cell);
    static Record<AnimalState> GetAnimalState(std::string_view id, int index);
    static void UpdateAnimalPosition(std::string_view id, int index, Vector2Int cell);
    static void FeedAnimal(std::string_view id, int index);     // takes the feed from the player
    static void HarvestAnimal(std::string_view id, int index);  // gives its reward and makes it hungry
};
