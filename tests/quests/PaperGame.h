// Simulates the rules of the game without its scenes: what the player owns and has built, and what each deed costs and gives. Gifts, daily
// and side quests, treasures and the prizes for orders are left out, so players who take them are a little faster.
#pragma once

#include "game/catalog/island/BuildingData.h"
#include "game/catalog/quests/QuestData.h"
#include "game/save/quests/QuestStates.h"
#include "tests/quests/Diary.h"
#include "tests/quests/PaperIsland.h"
#include "tests/quests/Recipe.h"

class PaperGame {
public:
    // A recipe in progress.
    struct Job {
        const Recipe* recipe = nullptr;
        int island = 0, readyAt = 0;
    };
    // A building or decoration that gives something from time to time.
    struct Giver {
        CountObject gift;
        int island = 0, cooldown = 0, giftsLeft = 0, readyAt = 0;
    };

    PaperGame();

    // --- Time and place ---
    int Now() const { return now; }
    void Pass(int seconds);
    void GrowBackOvernight();
    PaperIsland& Island(int id) { return islands.at(id); }
    const PaperIsland& Island(int id) const { return islands.at(id); }
    bool IsOpen(int island) const;
    bool IsFinished(int island) const;

    // --- Possessions ---
    int Level() const { return int(diary.levels.size()); }
    int Owned(const std::string& item) const;
    const std::map<std::string, int>& Items() const { return items; }
    int LevelOf(const std::string& building) const;  // for plots and animals: their number
    int FreeRoom() const;
    int FreePlates() const;
    bool IsDone(const std::string& quest) const { return quest.empty() || doneQuests.contains(quest); }
    // Returns how often the deed was done on an island. For buildings: their level.
    int Counted(int island, AchievementType deed, const std::string& id) const;
    // Items that buildings, bridges and resources have cost.
    const std::map<std::string, int>& Spent() const { return spent; }

    // --- Deeds on the current island. The caller checks that the player has what they cost ---
    void Give(const std::vector<CountObject>& rewards);
    void Take(const std::vector<CountObject>& costs);
    void Count(AchievementType deed, const std::string& id, int times = 1) { counters[{here, deed, id}] += times; }
    void Harvest(PaperIsland::Site& site);
    void Build(const std::string& id, const std::vector<CountObject>& costs);
    void Place(const DecorationData& decoration);
    void Use(const std::string& item);
    void Exchange(const std::string& material, int count);
    void Complete(const QuestData& quest);

    bool HasPlaceFor(const Recipe& recipe) const;
    int JobsAt(const std::string& place) const;
    int UnderWay(const Recipe& recipe) const;
    int YieldOf(const Recipe& recipe) const;
    void Start(const Recipe& recipe);
    void Fetch(std::size_t job);
    void Collect(const std::string& giver);
    const std::vector<Job>& Jobs() const { return jobs; }
    const std::map<std::string, Giver>& Givers() const { return givers; }

    static std::vector<CountObject> CostsOf(const ResourceData& resource);
    static int IslandOf(const std::string& building);
    // Searches the template of a building for properties that are not in the catalogues.
    static bool TemplateContains(const std::string& building, std::string_view words);

    int here = 1;
    Diary diary;

private:
    void Change(const std::string& item, int difference);
    void Earn(Diary::Source source, int amount);
    void Note(Deed::Kind kind, int amount, const std::string& id = {});
    void Pay(const std::vector<CountObject>& costs);
    int SumOverBuildings(int BuildingData::* value) const;

    int now = 0, exp = 0, secondsRested = 0;
    std::map<int, PaperIsland> islands;
    std::map<std::string, int> items, built, spent;
    std::map<std::tuple<int, AchievementType, std::string>, int> counters;
    std::set<std::string> doneQuests;
    std::vector<Job> jobs;
    std::map<std::string, Giver> givers;
    int maxEnergy = 0, maxRoom = 0, maxFood = 0, load = 0, dishes = 0;
};
