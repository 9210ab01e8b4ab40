// The saved state that the runs of all minigames have in common. The record of a game derives from it, and lists all fields in the order
// of its file:
//
//     struct SmashGameData : MinigameRecord {
//         int level = 0;
//         void Check() const;                       // throws for impossible values
//         FIELDS(SmashGameData, startTime, endTime, respawnTimestamp, level, …, logValues)
//     };
#pragma once

#include "game/save/events/LogValues.h"

// The lesson in progress and the furthest step reached. The id is empty if there is none.
struct TutorialData {
    std::string id;
    int step = 0;
    FIELDS(TutorialData, id, step)
};

struct MinigameRecord {
    std::int64_t startTime = 0;  // Unix seconds; 0 before the run has started
    std::int64_t endTime = 0;
    std::int64_t respawnTimestamp = 0;  // when the sale reopens
    std::vector<std::string> tutorialsCompleted;
    TutorialData currentTutorial;
    bool isComplete = false;          // the player has won, or the time is up
    bool hasShowEndUI = false;        // settled: the end has been paid out
    std::vector<LogValue> logValues;  // counters, mostly for reports; an unknown one starts at 0

    int& Value(std::string_view key) { return LogValueOf(logValues, key); }

    // --- Lessons ---
    bool IsTutorialCompleted(std::string_view id) const;
    int GetCurrentTutorialStep() const { return currentTutorial.id.empty() ? 0 : currentTutorial.step; }
    void PlayTut(const std::string& id) { currentTutorial = {id, 0}; }
    void SetTutorialStep(const std::string& id, int step);  // never backwards
    void CompleteTut();
};
