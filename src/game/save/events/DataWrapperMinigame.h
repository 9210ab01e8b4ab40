// Which editions of the timed minigames are over for the player. An edition is known by the month in which it ends.
#pragma once

#include "runtime/base/Standard.h"

class DataWrapperMinigame {
public:
    static bool IsMinigameComplete(std::string_view minigameId, std::int64_t endDate);
    static void EndEvent(std::string_view minigameId, std::int64_t endDate);
};
