// What a game on paper has brought, level by level and deed by deed. Times are seconds since the first tap.
#pragma once

#include "runtime/base/Standard.h"

inline constexpr int aMinute = 60, anHour = 60 * aMinute, aDay = 24 * anHour;

// Something for which an event, the album or a minigame may give points.
struct Deed {
    enum Kind { SpendEnergy, EarnExp, FetchCraft, CompleteQuest, CompleteErrand };

    Kind kind{};
    int at = 0;
    int amount = 0;  // of energy or experience; what a quest or errand gave of it; 1 for a craft
    std::string id;  // of the quest, the errand or what was crafted
};

struct Diary {
    enum Source { Quests, Errands, Harvests, Crafts, Exchange, SourceCount };
    static constexpr int never = std::numeric_limits<int>::max();
    // The points that one deed gives.
    using Rule = std::function<int(const Deed&)>;

    struct Level {
        int reachedAt = 0;
        int energy = 0;               // that the player has by then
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

    // What a rule gives from one time up to another, and when it has given so many, or `never`.
    int Points(int from, int until, const Rule& rule) const;
    int TimeOfPoint(int point, int from, const Rule& rule) const;
    // The rule that counts all of one kind: `Points(aDay, 2 * aDay, Diary::AmountOf(Deed::SpendEnergy))`.
    static Rule AmountOf(Deed::Kind kind);

    // Days per level, and where each level's experience came from.
    std::string Table() const;

    std::vector<Deed> deeds;       // in their order
    std::vector<Level> levels{1};  // from the first to the player's
    std::vector<Wait> waits;
    std::map<std::string, Quest> quests;  // of the story
    std::set<std::string> askedTooEarly;  // what a quest needed, though it opens at a later level than the quest
    int endedAt = 0;                      // the story
};
