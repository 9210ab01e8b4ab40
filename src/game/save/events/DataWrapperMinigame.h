// Minigame data that is kept longer than the monthly record of a minigame: the editions that are over for the player, identified by the
// month in which they end, and the tutorials completed.
#pragma once

#include "runtime/base/Standard.h"

class DataWrapperMinigame {
public:
    static bool IsMinigameComplete(std::string_view minigameId, std::int64_t endDate);
    static void EndEvent(std::string_view minigameId, std::int64_t endDate);
    static void Resume(std::string_view minigameId, std::int64_t endDate);  // reverts EndEvent

    static bool HasCompletedLesson(std::string_view minigameId);
    static void SetLessonCompleted(std::string_view minigameId);
};
