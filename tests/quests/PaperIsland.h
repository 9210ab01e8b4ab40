// Simulates an island as drawn on its map: its open zones and the resources in them. Nothing blocks the player's way here.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/ResourceData.h"

class PaperIsland {
public:
    // A cell with a resource.
    struct Site {
        int zone = 0;
        Found<ResourceData> drawn, standing;  // `standing` is empty after the cell was cleared
        int changedAt = 0;
    };

    explicit PaperIsland(int id);

    void OpenBridge(const std::string& bridge);
    std::string BridgeMendedBy(const std::string& quest) const;  // the bridge that the quest repairs for free; mostly none
    // Returns whether a building or the flag of a quest lies in an open zone. Objects that are not on the map can be placed anywhere.
    bool IsWithinReach(const std::string& name) const;

    // Returns a cell within reach with this resource, or else one with a resource that leaves it behind. Null if there is none.
    Site* Find(const std::string& resource);
    // Returns the kinds of resources within reach.
    std::vector<Found<ResourceData>> Standing() const;
    // Replaces a resource that was harvested or has grown up by its successor.
    static void Replace(Site& site, int now);
    void GrowUp(int now);
    void GrowBackOvernight(bool isFinished);

    // Total number of a resource, and of an item that the island yields, before anything grows back.
    int Count(std::string_view resource) const;
    int Stock(std::string_view item) const;

private:
    bool IsAtHand(const Site& site) const { return site.standing && openZones.contains(site.zone); }

    std::vector<Site> sites;
    std::map<std::string, int> zoneOfThing;
    std::map<std::string, std::string> bridgeOfQuest;
    std::set<int> openZones{0};
};
