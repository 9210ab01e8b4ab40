/*
 * Holds the state of one island, read from its tile map. Each site remembers the resource drawn
 * there and the one standing now, which moves along its chain of successors when it is harvested
 * or grows up and may return to the drawn one overnight. Opening a bridge adds a zone, and Find
 * and Standing look only into open zones. Count and Stock use the drawn resources, so play does
 * not change their results.
 */
#include "tests/quests/PaperIsland.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "runtime/base/Random.h"
#include "runtime/base/Text.h"
#include "runtime/tiles/TiledMap.h"
#include "tests/quests/Diary.h"

namespace {
// Returns the resource and all its successors, each once.
std::vector<Found<ResourceData>> Succession(Found<ResourceData> resource) {
    // A chain can lead back to an earlier resource. The comparison of ids ends the walk there: A,
    // B, A gives A and B.
    std::vector<Found<ResourceData>> all;
    for (; resource && std::ranges::none_of(all, [&](const auto& seen) { return seen->id == resource->id; });
         resource = ConfigWrapperResource::GetResourceData(resource->spawn))
        all.push_back(resource);
    return all;
}
}

PaperIsland::PaperIsland(int id) {
    const TiledMap map("content/islands/island_" + std::to_string(id) + ".tmx");
    std::unordered_map<Vector2Int, int> zoneOf;
    for (const auto& [cell, tile] : map.GetLayer("zones").tiles) zoneOf[cell] = int(*ParseInt(tile->properties.at("zone")));
    for (const auto& object : map.Objects()) {
        if (object.type == "resource" || object.type == "chest") {
            const auto resource = ConfigWrapperResource::GetResourceData(object.name);
            // A resource outside all zones throws here, whereas the things below fall into zone 0,
            // which is open from the start.
            sites.push_back({zoneOf.at(object.cell), resource, resource});
        } else if (object.type == "building" || object.type == "obstacle" || object.type == "questZone") {
            zoneOfThing[object.name] = zoneOf[object.cell];
        } else if (object.properties.contains("questSpecial")) {
            bridgeOfQuest[object.properties.at("questSpecial")] = object.name;
        }
    }
}

// The last part of the id is the number of the zone: br_1_4 opens zone 4.
void PaperIsland::OpenBridge(const std::string& bridge) { openZones.insert(int(*ParseInt(Split(bridge, '_').back()))); }

std::string PaperIsland::BridgeMendedBy(const std::string& quest) const {
    const auto bridge = bridgeOfQuest.find(quest);
    return bridge == bridgeOfQuest.end() ? "" : bridge->second;
}

bool PaperIsland::IsWithinReach(const std::string& name) const {
    const auto zone = zoneOfThing.find(name);
    return zone == zoneOfThing.end() || openZones.contains(zone->second);
}

PaperIsland::Site* PaperIsland::Find(const std::string& resource) {
    Site* forerunner = nullptr;
    for (Site& site : sites) {
        if (!IsAtHand(site)) continue;
        if (site.standing->id == resource) return &site;
        // Clearing this one makes room for the wanted resource. One with a cooldown is left out
        // because it turns into its successor by itself.
        if (site.standing->spawn == resource && site.standing->cooldown == 0) forerunner = &site;
    }
    return forerunner;
}

std::vector<Found<ResourceData>> PaperIsland::Standing() const {
    std::vector<Found<ResourceData>> kinds;
    for (const Site& site : sites)
        if (IsAtHand(site) && std::ranges::none_of(kinds, [&](const auto& kind) { return &*kind == &*site.standing; }))
            kinds.push_back(site.standing);
    return kinds;
}

void PaperIsland::Replace(Site& site, int now) {
    site.standing = ConfigWrapperResource::GetResourceData(site.standing->spawn);
    // Restarts the clock from which GrowUp measures the cooldown of the successor.
    site.changedAt = now;
}

void PaperIsland::GrowUp(int now) {
    // Moves each site by one stage at most. With a cooldown of 10 minutes, a call after an hour
    // still grows one stage, and the next wait begins at that call.
    for (Site& site : sites)
        if (site.standing && site.standing->cooldown > 0 && now >= site.changedAt + site.standing->cooldown * aMinute) Replace(site, now);
}

void PaperIsland::GrowBackOvernight(bool isFinished) {
    // Collected before the loop, so that a resource put back in it does not keep others of its
    // kind away. Unless the island is finished, a kind returns only when none of it is left within
    // reach.
    std::set<std::string> left;
    for (const auto& kind : Standing()) left.insert(kind->id);
    for (Site& site : sites)
        if (!site.standing && (isFinished || !left.contains(site.drawn->id)) && Random::Range(0, 100) < site.drawn->respawnRate)
            site.standing = site.drawn;
}

int PaperIsland::Count(std::string_view resource) const {
    return int(std::ranges::count(sites, resource, [](const Site& site) -> std::string_view { return site.drawn->id; }));
}

int PaperIsland::Stock(std::string_view item) const {
    // Includes what successors give: a tree with 3 wood and a stump with 1 count as 4. Random
    // rewards are not included.
    int stock = 0;
    for (const Site& site : sites)
        for (const auto& resource : Succession(site.drawn))
            for (const CountObject& reward : resource->rewards)
                if (reward.id == item) stock += reward.count;
    return stock;
}
