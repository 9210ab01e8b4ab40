// A machine in the player's seat, from a new game to the end of the story. A newcomer plays the first lessons, and the bot
// what it can of the rest. This decides where to sail and which chore to do, taps away what comes unasked, and tells of
// each quest. It ends the program: with exit code 1, a picture and the open quests when the story does not go on.
#pragma once

#include "debug/playthrough/Allowance.h"
#include "debug/playthrough/Chores.h"
#include "debug/playthrough/Patience.h"

class Popup;

class Playthrough : public RoutineOwner, public IMessageHandle {
public:
    struct Plan {
        std::string until;  // a quest after which it stops
        std::filesystem::path picture;
    };

    void Start(Plan newPlan);
    // Leaves a save that a player can go on from. False when that was done before.
    bool Stop();
    void HandleMessage(const Message& message) override;

private:
    // --- All the time ---
    Routine Attend();
    void TapPopupsAway();
    static Routine DragForTutorial();
    void KeepBotGoing();
    bool HasArrived() const;
    void End(int exitCode);
    void GiveUp(const std::string& why);

    // --- Whenever the bot is at its wits' end ---
    Routine Lead();
    Routine MoveOn(bool isIdle);  // else the bot is on an errand
    Routine DoChores();
    std::optional<int> NextIsland() const;
    void NoteProgress();
    bool IsLost();

    Plan plan;
    Allowance allowance;
    Patience withBot{Chores::patience}, withAll{20 * Chores::patience};
    std::vector<std::pair<Handle<Popup>, double>> shownSince;
    bool isOver = false;

    // Since the last level or quest of the story:
    int reached = 0;
    bool isStoryOver = false;
    double reachedAt = 0;
    int daysWaited = 0;
    std::string whyLost;  // to a player who follows his list, and since when
    double lostSince = 0;
    std::set<int> triedIslands;  // today
};
