// Records a simulated game: what was reached at each level, and every deed. Times are in seconds since the first tap.
#pragma once

#include "runtime/base/Standard.h"

inline constexpr int aMinute = 60, anHour = 60 * aMinute, aDay = 24 * anHour;

// An action for which an event, the album or a minigame may give points. To count another action, add a kind, and record it in PaperGame.
struct Deed {
    enum Kind { SpendEnergy, EarnExp, FetchCraft, CompleteQuest, CompleteErrand };

    Kind kind{};
    int at = 0;
    int amount = 0;  // of energy or experience; for quests and errands: their experience; for crafts: 1
    std::string id;  // of the quest, errand or crafted item
};

struct Diary {
    enum Source { Quests, Errands, Harvests, Crafts, Exchange, SourceCount };
    static constexpr int never = std::numeric_limits<int>::max();
    // Returns the points that a deed gives.
    using Rule = std::function<int(const Deed&)>;

    struct Level {
        int reachedAt = 0;
        int energy = 0;               // when the level is reached
        int secondsWithoutQuest = 0;  // playing time in which the story waited for the next level
        std::array<int, SourceCount> exp{};

        double ShareOf(Source source) const;
    };
    // Time in the game without anything to do.
    struct Wait {
        int at = 0, seconds = 0;
        bool isForEnergy = false;
    };
    struct Quest {
        int begunAt = 0;
        std::optional<int> doneAt;
    };

    // `Points` adds up the points from one time up to another. `TimeOfPoint` returns when this many points are reached, or `never`.
    int Points(int from, int until, const Rule& rule) const;
    int TimeOfPoint(int point, int from, const Rule& rule) const;
    // Returns a rule that adds up all deeds of one kind: `Points(aDay, 2 * aDay, Diary::AmountOf(Deed::SpendEnergy))`.
    static Rule AmountOf(Deed::Kind kind);

    // Formats a table of the days per level and the sources of experience.
    std::string Table() const;

    std::vector<Deed> deeds;       // in order of time
    std::vector<Level> levels{1};  // from level 1 to the player's level
    std::vector<Wait> waits;
    std::map<std::string, Quest> quests;  // of the story
    std::set<std::string> askedTooEarly;  // items that a quest needed but that are unlocked at a later level than the quest
    int endedAt = 0;                      // time of the last completed quest
};
