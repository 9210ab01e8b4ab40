// Who the player is: level, experience, limits, and the island being played.
#pragma once

#include "game/save/GameData.h"

class DataWrapperInfo {
public:
    // A level's rewards are owed under this source from the moment it is reached.
    static constexpr std::string_view levelUpSource = "level_up";

    static int Level();
    static int Exp();
    // Raises the level once at most; what is left over counts for the next call.
    static void AddExp(int amount);

    // Limits, to read and to set. They are not saved: every start computes them from the buildings.
    static int& MaxEnergy();
    static int& MaxInventory();
    static int& MaxFood();
    // Seconds until the next unit of energy.
    static int& EnergyCoolDown();

    // The island being played. Throws while there is none.
    static MapState& CurrentMap();
    static void SetCurrentMap(std::shared_ptr<MapState> map);
    static bool IsAtHome();  // also to be asked while no island is being played

    static std::int64_t FirstDayTimeStamp();
    static int& TotalPlayTime();                  // minutes
    static std::vector<int>& GetAllDayPlayed();   // as DayNumber: the first, then the others as they came last
    static int DayNumber(std::int64_t unixTime);  // 20260105
};
