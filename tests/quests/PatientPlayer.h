// Plays the real islands on paper: knows which zones are open and which buildings stand, and can tell what is within
// reach. Energy and time don't matter: both come back by themselves.
#pragma once

#include "game/catalog/quests/QuestData.h"
#include "runtime/tiles/TiledMap.h"

class PatientPlayer {
public:
    PatientPlayer();

    // Does the quest if it can be done by now; otherwise tells what is missing.
    std::optional<std::string> Do(const QuestData& quest);

    // What buildings and bridges took so far.
    const std::map<std::string, int>& Spent() const { return spent; }
    // All of it that an island yields before anything grows back.
    int Stock(int island, std::string_view item) const;

private:
    struct Site {
        int island = 0, zone = 0;
        std::string resource;
    };
    using Missing = std::optional<std::string>;

    Missing Need(const std::vector<CountObject>& costs);
    Missing Pay(const std::vector<CountObject>& costs);
    Missing NeedItem(const std::string& id);
    Missing NeedAnimal(const std::string& id);
    Missing NeedToHarvest(const std::string& resource);
    Missing NeedToBuild(const std::string& building, int level);
    Missing NeedToOpen(const std::string& bridge);
    bool Yields(const std::string& source, const std::string& item);
    bool IsThere(const std::string& resource) const;

    std::vector<Site> sites;
    std::set<std::pair<int, int>> openZones;
    std::map<std::string, int> builtLevels;
    std::set<std::string> doneQuests;
    std::map<std::string, int> spent;
    std::set<std::string> asked;  // to get one thing for the other must not go round in circles
    int level = 1;
};
