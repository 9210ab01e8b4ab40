// Saved progress of timed events: leaderboard events, the garden event and mini events.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/player/Reward.h"

// A leaderboard event that the player has joined, identified by its trigger point, such as "level5".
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

    int PointSpentCache = 0;  // value last shown by the panel's progress bar
};

// A garden object and the versions of it that the player has collected. A version is the id of a garden event.
struct GardenObjectState {
    std::string id;
    int currentVersion = 0;
    std::vector<int> versionUnlocked;
    FIELDS(GardenObjectState, id, currentVersion, versionUnlocked)
};

// Position in the loop of mini events (short discounts).
struct MiniEventData {
    int currentIndex = 0;        // of the next event; keeps increasing when the loop starts again
    std::string id;              // of the event started last
    std::int64_t startTime = 0;  // shifted by a restart, see DataWrapperMiniEvent::RestartEvent
    bool hasRestarted = false;
    RecordList<CountObject> adsWatched;
    FIELDS(MiniEventData, currentIndex, id, startTime, hasRestarted, adsWatched)
};

// A run of a timed event that ended or was replaced and may still be resumed: see EventClockGuard.
struct FormerRun {
    std::string event;
    std::int64_t begin = 0;
    std::int64_t end = 0;
    bool hasGivenWay = false;  // was replaced before its end; can be resumed even after its end, to give its last rewards
    std::string record;        // the event's own saved state as text
    FIELDS(FormerRun, event, begin, end, hasGivenWay, record)
};

// The result of an event, kept until the player has seen it.
struct EndedEvent {
    std::string kind;   // selects the panel that shows the result: see ResultPopup in game/story/NewsQueue.h
    std::string event;  // "liveops_exp"
    std::string nameKey;
    bool isWon = false;
    bool isSeen = false;              // the player has seen the result, but not received the prizes yet
    std::vector<CountObject> prizes;  // given at the end
    std::vector<CountObject> lost;    // unused tools, removed at the end
    std::string details;              // JSON that only this kind's panel reads
    FIELDS(EndedEvent, kind, event, nameKey, isWon, isSeen, prizes, lost, details)

    std::vector<Record<PendingReward>> pending;  // the prizes not paid yet; not saved here, as the next start pays all pending rewards
};
