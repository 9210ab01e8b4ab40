// Plays the whole story on paper, by the real catalogues and maps, and earns all that it takes: pays nothing, watches no video, and
// comes for half an hour on the first morning, then three times a day for a quarter of an hour. Whatever runs for a time gives him
// its prizes, too.
#pragma once

#include "tests/quests/NextStep.h"

class PaperPlayer {
public:
    // Energy that the quests leave over goes into stock and experience, or else to waste.
    enum class SpareEnergy { Used, Wasted };
    explicit PaperPlayer(SpareEnergy spare = SpareEnergy::Used) : spare(spare) {}

    // It is never worked on, though it stays on the list.
    void Ignore(const std::string& quest) { ignored = quest; }
    // From the first landing on their island, before all else. The diary has them among the quests; their prizes are left lying.
    void DoSideQuests() { doesSideQuests = true; }
    // Until every quest is done, or so many days have gone by.
    void Play(int days);
    // So many days more, also when nothing but errands, crafts and harvests is left.
    void PlayOn(int days);
    PaperGame& Game() { return game; }

private:
    struct OpenQuest {
        const QuestData* data = nullptr;
        Goal goal;
    };

    void PlayOneDay();
    void Visit(int seconds);
    void TakeUpQuests();
    void TakeUpSideQuests();
    void TakeUp(const QuestData& quest);
    // The next thing on the island underfoot, or else on another one.
    bool Step(bool isLeaving);
    bool IsStoryWaiting() const;

    SpareEnergy spare;
    std::string ignored;
    PaperGame game;
    std::vector<OpenQuest> open;  // by level
    int daysPlayed = 0, levelSeen = 0;
    bool doesSideQuests = false, hasCompletedOne = false, lacksEnergy = false;
};
