// A simulated player who plays the whole story "on paper": with the real catalogues and maps, but without scenes. The player pays nothing,
// watches no videos, and earns everything. They play for half an hour on the first morning, then three times a day for 15 minutes, and also
// get the prizes of timed events.
#pragma once

#include "tests/quests/NextStep.h"

class PaperPlayer {
public:
    // Whether energy that is not needed for quests is used for harvesting, or wasted. A player who wastes it wins nothing in events.
    enum class SpareEnergy { Used, Wasted };
    explicit PaperPlayer(SpareEnergy spare = SpareEnergy::Used) : spare(spare) {}

    // Never works on this quest, which stays open.
    void Ignore(const std::string& quest) { ignored = quest; }
    // Does the side quests of each island from the first landing on, before everything else. The diary lists them among the quests. Their
    // prizes are not collected.
    void DoSideQuests() { doesSideQuests = true; }
    // Plays until all quests are done, or for this number of days.
    void Play(int days);
    // Plays this number of days more, even if only errands, crafts and harvests are left.
    void PlayOn(int days);
    PaperGame& Game() { return game; }

private:
    struct OpenQuest {
        const QuestData* data = nullptr;
        Goal goal;
    };

    void PlayOneDay();
    void Visit(int seconds);
    void AddNewQuests();
    void AddSideQuests();
    void AddQuest(const QuestData& quest);
    // Does the next possible thing on the current island, or else on another one. Returns false if there is none.
    bool Step(bool isLeaving);
    bool IsStoryWaiting() const;

    SpareEnergy spare;
    std::string ignored;
    PaperGame game;
    std::vector<OpenQuest> open;  // sorted by level
    int daysPlayed = 0, levelSeen = 0;
    bool doesSideQuests = false, hasCompletedOne = false, lacksEnergy = false;
};
