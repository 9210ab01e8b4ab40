// What the player keeps of the timed minigames, whose own records last a month: which editions are over for him, known by the month
// in which they end, and whose lessons he has had.
#pragma once

#include "runtime/base/Standard.h"

class DataWrapperMinigame {
public:
    static bool IsMinigameComplete(std::string_view minigameId, std::int64_t endDate);
    static void EndEvent(std::string_view minigameId, std::int64_t endDate);
    static void Resume(std::string_view minigameId, std::int64_t endDate);  // it was not over

    static bool KnowsLesson(std::string_view minigameId);
    static void LearnLesson(std::string_view minigameId);
};
