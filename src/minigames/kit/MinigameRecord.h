// What every minigame remembers of its present run. A game's own record derives from it, and lists all members in the
// order in which its file holds them:
//
//     struct SmashGameData : MinigameRecord {
//         int level = 0;
//         void Check() const;                       // throws for what no game can have written
//         FIELDS(SmashGameData, startTime, endTime, respawnTimestamp, level, …, logValues)
//     };
#pragma once

#include "game/save/events/LogValues.h"

// A lesson that is going on, and the furthest step that it has reached. Without an id there is none.
struct TutorialData {
    std::string id;
    int step = 0;
    FIELDS(TutorialData, id, step)
};

struct MinigameRecord {
    std::int64_t startTime = 0;  // Unix seconds; 0 as long as the run has not begun
    std::int64_t endTime = 0;
    std::int64_t respawnTimestamp = 0;  // the sale stays away until then
    std::vector<std::string> tutorialsCompleted;
    TutorialData currentTutorial;
    bool isComplete = false;          // won, or out of time
    bool hasShowEndUI = false;        // and settled: the player has what the end pays
    std::vector<LogValue> logValues;  // counters for reports; a new one begins with 0

    int& Value(std::string_view key) { return LogValueOf(logValues, key); }

    // --- Lessons ---
    bool IsTutorialCompleted(std::string_view id) const;
    int GetCurrentTutorialStep() const { return currentTutorial.id.empty() ? 0 : currentTutorial.step; }
    void PlayTut(const std::string& id) { currentTutorial = {id, 0}; }
    void SetTutorialStep(const std::string& id, int step);  // never backwards
    void CompleteTut();
};
