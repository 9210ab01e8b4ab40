// One look of the paper player at all there is to do. It is shown the chores and goals in their order, works back from each to
// what is missing, and does the first thing that can be done now. What an earlier goal needs, no later one may take.
#pragma once

#include "tests/quests/PaperGame.h"

// What a quest, or a step of a decor quest, asks for.
struct Goal {
    int island = 0;
    AchievementType deed{};
    std::string target;
    int count = 0;  // that the island's counter must reach
};

class NextStep {
public:
    NextStep(PaperGame& game, bool maySail) : game(game), maySail(maySail) {}

    bool IsTaken() const { return isTaken; }
    bool LackedEnergy() const { return lackedEnergy; }

    void MakeRoom();
    void FetchWhatIsReady();
    bool WorkOn(const QuestData& quest, const Goal& goal);  // true if this step completes it
    // Only who is leaving fills the queues: a quest may want them.
    void EatAndCook(bool isLeaving);
    // Whatever the player has least of: at home, or else on an island that is finished.
    void HarvestForLater();

private:
    using Items = std::vector<CountObject>;

    // Unless another step has been taken, or it lies on an island to which the player does not sail now.
    void Do(int island, int seconds, const std::function<void()>& deed);

    // These answer whether it is there already, and else work towards it.
    bool Reach(const Goal& goal);
    bool Gather(const Items& costs, int times = 1);
    bool Gather(const std::string& item, int count);
    bool Build(const std::string& id, int level);
    bool IsUnlocked(const std::string& id, int level, const std::string& quest = {});

    void Produce(const std::string& item, int count);
    void Start(const Recipe& recipe, int times);
    void HarvestFor(const std::string& item);
    bool Harvest(int island, const std::string& resource);  // false if there is none to harvest
    void Clear(const Goal& goal);
    void Consume(const Goal& goal, int count);
    void Decorate(const Goal& goal);
    void FillOrder(const Goal& goal);
    void HelpWithDecorQuests(const std::string& reward);

    PaperGame& game;
    bool maySail;
    bool isTaken = false, lackedEnergy = false;
    const QuestData* quest = nullptr;  // that is being worked on
    std::map<std::string, int> claimed;
    std::set<std::string> beingProduced;  // wood for an axe for wood must not go round in circles
};
