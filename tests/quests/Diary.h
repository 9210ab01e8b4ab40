// What a game on paper has brought, level by level. Times are seconds since the first tap.
#pragma once

#include "runtime/base/Standard.h"

inline constexpr int aMinute = 60, anHour = 60 * aMinute, aDay = 24 * anHour;

struct Diary {
    enum Source { Quests, Errands, Harvests, Crafts, Exchange, SourceCount };

    struct Level {
        int reachedAt = 0;
        int energySpent = 0;
        int secondsWithoutQuest = 0;  // of play, in which the story waited for the next level
        std::array<int, SourceCount> exp{};

        double ShareOf(Source source) const;
    };
    // Played, but with nothing to do.
    struct Wait {
        int at = 0, seconds = 0;
        bool isForEnergy = false;
    };
    struct Quest {
        int begunAt = 0;
        std::optional<int> doneAt;
    };

    // Days per level, and where each level's experience came from.
    std::string Table() const;

    std::vector<Level> levels{1};  // from the first to the player's
    std::vector<Wait> waits;
    std::map<std::string, Quest> quests;  // of the story
    std::set<std::string> askedTooEarly;  // what a quest needed, though it opens at a later level than the quest
    int endedAt = 0;
};
