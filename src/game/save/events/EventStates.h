// Saved progress of timed events: leaderboard events, the garden event, the loop of small discounts.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/player/Reward.h"

// A leaderboard event that the player has joined, known by what started it, such as "level5".
struct EventState {
    std::string id;
    std::string eventName;
    std::string triggerPoint;
    int score = 0;
    std::vector<int> rewardsClaimed;
    FIELDS(EventState, id, eventName, triggerPoint, score, rewardsClaimed)
};

// One run of the garden event.
struct GardenEventState {
    int id = 0;
    int currentPoint = 0;
    int pointSpent = 0;
    std::int64_t startTimeStamp = 0;
    std::int64_t endTimeStamp = 0;
    bool hasBoughtTime = false;
    std::vector<int> rewardsClaimed;
    bool isCompleted = false;
    FIELDS(GardenEventState, id, currentPoint, pointSpent, startTimeStamp, endTimeStamp, hasBoughtTime, rewardsClaimed, isCompleted)

    int PointSpentCache = 0;  // what the panel's progress bar last showed
};

// An object of the garden in all versions that the player has collected. A version is the id of a garden event.
struct GardenObjectState {
    std::string id;
    int currentVersion = 0;
    std::vector<int> versionUnlocked;
    FIELDS(GardenObjectState, id, currentVersion, versionUnlocked)
};

// Where the loop of mini events stands.
struct MiniEventData {
    int currentIndex = 0;        // of the next one; only grows
    std::string id;              // of the last one that started
    std::int64_t startTime = 0;  // moved by a restart, so that it ends in time
    bool hasRestarted = false;
    RecordList<CountObject> adsWatched;
    FIELDS(MiniEventData, currentIndex, id, startTime, hasRestarted, adsWatched)
};

// One that is over or gave way, while it may still go on: see TimedRuns.
struct FormerRun {
    std::string event;
    std::int64_t begin = 0;
    std::int64_t end = 0;
    bool hasGivenWay = false;  // its end is still to be settled
    std::string record;
    FIELDS(FormerRun, event, begin, end, hasGivenWay, record)
};

// How an event ended, until the player has been told.
struct EndedEvent {
    std::string kind;   // says who shows it: see EndPanel in game/story/Herald.h
    std::string event;  // "liveops_exp"
    std::string nameKey;
    bool isWon = false;
    bool isSeen = false;              // the player has only to be given his prizes
    std::vector<CountObject> prizes;  // what it still gave
    std::vector<CountObject> lost;    // tools that nobody used
    std::string details;              // for its panel, in words of its own
    FIELDS(EndedEvent, kind, event, nameKey, isWon, isSeen, prizes, lost, details)

    std::vector<Record<PendingReward>> owed;  // the prizes, until they are paid; what is left of them the next start pays
};
