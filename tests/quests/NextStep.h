// Chooses the next step of PaperPlayer. The chores and goals are passed in order of priority. For each one, this class finds out what is
// missing, and does the first thing that is possible now. Items that an earlier goal needs are reserved for it.
#pragma once

#include "tests/quests/PaperGame.h"

// The requirement of a quest, or of a step of a decor quest.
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
    bool WorkOn(const QuestData& quest, const Goal& goal);  // true if this completes the quest
    // The crafting queues are filled only before leaving, because a quest may need them.
    void EatAndCook(bool isLeaving);
    // Harvests the item of which the player has least, at home or on another finished island.
    void HarvestForLater();

private:
    using Items = std::vector<CountObject>;

    // Does nothing if a step was already taken, or if the deed is on another island and sailing is not allowed.
    void Do(int island, int seconds, const std::function<void()>& deed);

    // These return true if the requirement is already met. Otherwise they work towards it.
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
    const QuestData* quest = nullptr;  // the quest in progress
    std::map<std::string, int> claimed;
    std::set<std::string> beingProduced;  // prevents endless recursion, such as wood for an axe for wood
};
