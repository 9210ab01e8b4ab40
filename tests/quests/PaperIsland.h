// An island as its map draws it: which zones are open, and what stands in them. Nothing is in anybody's way here.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/ResourceData.h"

class PaperIsland {
public:
    // A cell with a resource.
    struct Site {
        int zone = 0;
        Found<ResourceData> drawn, standing;  // nothing stands on a cell that has been cleared
        int changedAt = 0;
    };

    explicit PaperIsland(int id);

    void OpenBridge(const std::string& bridge);
    std::string BridgeMendedBy(const std::string& quest) const;  // for nothing; mostly none
    // Whether a building or a quest's flag lies in an open zone. What the map does not draw, the player puts anywhere.
    bool IsWithinReach(const std::string& name) const;

    // Where this resource stands, or else one that leaves it behind; null if nowhere within reach.
    Site* Find(const std::string& resource);
    // The kinds that stand within reach.
    std::vector<Found<ResourceData>> Standing() const;
    // Harvested or grown up, it makes room for what comes after it.
    static void Replace(Site& site, int now);
    void GrowUp(int now);
    void GrowBackOvernight(bool isFinished);

    // All of a resource, and all of an item that the island yields, before anything grows back.
    int Count(std::string_view resource) const;
    int Stock(std::string_view item) const;

private:
    bool IsAtHand(const Site& site) const { return site.standing && openZones.contains(site.zone); }

    std::vector<Site> sites;
    std::map<std::string, int> zoneOfThing;
    std::map<std::string, std::string> bridgeOfQuest;
    std::set<int> openZones{0};
};
