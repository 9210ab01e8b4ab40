// The farm plots on the current island, numbered from 1, and their plants.
#pragma once

#include "game/save/GameData.h"

class DataWrapperPlant {
public:
    static int GetFarmLevel();              // the number of plots that the player may have
    static int GetNextIncreaseFarmLevel();  // the player level that allows more plots; the highest level if none does
    static RecordList<FarmState>& GetFarms();
    static Record<FarmState> GetFarmStateByIndex(int index);
    static void CreateFarm(Vector2Int cell);
    static void UpdateFarmPosition(int index, Vector2Int cell);
    static void CreatePlant(std::string_view plantId, int index);
    static void HarvestPlant(int index);  // the caller gives the reward
};
