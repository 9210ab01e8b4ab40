// Plays the game automatically, from a new game to the end of the story. `Newcomer` plays the first lessons, and the bot as much as it can
// of the rest. This class decides where to sail and which chore to do, closes unexpected popups, and prints a line for each quest. It ends
// the program; if the story does not continue, with exit code 1, a screenshot and the list of open quests.
#pragma once

#include "debug/playthrough/Allowance.h"
#include "debug/playthrough/Chores.h"
#include "debug/playthrough/ProgressTimeout.h"

class Popup;

class Playthrough : public RoutineOwner, public IMessageHandle {
public:
    struct Plan {
        std::string until;  // a quest after which it stops
        std::filesystem::path picture;
    };

    void Start(Plan newPlan);
    // Writes a save from which a player can continue. Returns false if this was already done.
    bool Stop();
    void HandleMessage(const Message& message) override;

private:
    // --- Running all the time ---
    Routine Monitor();
    void TapPopupsAway();
    static Routine DragForTutorial();
    void KeepBotGoing();
    bool HasArrived() const;
    void End(int exitCode);
    void GiveUp(const std::string& why);

    // --- When the bot has nothing to do ---
    Routine Lead();
    Routine MoveOn(bool isIdle);  // false: the bot is on an errand
    Routine DoChores();
    std::optional<int> NextIsland() const;
    void NoteProgress();
    bool IsLost();

    Plan plan;
    Allowance allowance;
    ProgressTimeout withBot{Chores::timeout}, withAll{20 * Chores::timeout};
    std::vector<std::pair<Handle<Popup>, double>> shownSince;
    bool isOver = false;

    // Since the last level or quest of the story:
    int reached = 0;
    bool isStoryOver = false;
    double reachedAt = 0;
    int daysWaited = 0;
    std::string whyLost;  // result of `StoryGuidance::WhyLost`, and since when
    double lostSince = 0;
    std::set<int> triedIslands;  // on the current day
};
