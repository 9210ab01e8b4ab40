// The player's level, experience and limits, and the island being played.
#pragma once

#include "game/save/GameData.h"

class DataWrapperInfo {
public:
    // Source of a level's rewards, which are pending from the moment the level is reached.
    static constexpr std::string_view levelUpSource = "level_up";

    static int Level();
    static int Exp();
    // Raises the level by one at most. Remaining experience counts at the next call.
    static void AddExp(int amount);

    // Limits, readable and writable. They are not saved, but computed from the buildings whenever a record is loaded.
    static int& MaxEnergy();
    static constexpr int smallestInventory = 200;
    static int& MaxInventory();
    static int& MaxFood();
    // Seconds until the next unit of energy.
    static int& EnergyCoolDown();

    // The island being played. Throws if there is none.
    static MapState& CurrentMap();
    static void SetCurrentMap(std::shared_ptr<MapState> map);
    static bool IsAtHome();  // false while no island is being played

    static std::int64_t FirstDayTimeStamp();
    static int& TotalPlayTime();                  // minutes
    static std::vector<int>& GetAllDayPlayed();   // as DayNumber: the first day, then the others by when they were last played
    static int DayNumber(std::int64_t unixTime);  // 20260105
};
