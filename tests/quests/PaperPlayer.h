// Plays the whole story on paper, by the real catalogues and maps, and earns all that it takes: pays nothing, watches no video, and
// comes for half an hour on the first morning, then three times a day for a quarter of an hour.
#pragma once

#include "tests/quests/NextStep.h"

class PaperPlayer {
public:
    // Energy that the quests leave over goes into stock and experience, or else to waste.
    enum class SpareEnergy { Used, Wasted };
    explicit PaperPlayer(SpareEnergy spare = SpareEnergy::Used) : spare(spare) {}

    // Until every quest is done, or so many days have gone by.
    void Play(int days);
    PaperGame& Game() { return game; }

private:
    struct OpenQuest {
        Found<QuestData> data;
        Goal goal;
    };

    void Visit(int seconds);
    void TakeUpQuests();
    void TakeUp(const Found<QuestData>& quest);
    // The next thing on the island underfoot, or else on another one.
    bool Step(bool isLeaving);
    bool IsStoryWaiting() const;

    SpareEnergy spare;
    PaperGame game;
    std::vector<OpenQuest> open;  // by level
    int levelSeen = 0;
    bool hasCompletedOne = false, lacksEnergy = false;
};
