// What a harvest costs and gives. What does not fit into the player's store is left over, and lies down as a pile.
#pragma once

#include "game/catalog/island/ResourceData.h"
#include "runtime/base/Math.h"

// Energy costs less during a mini event.
CountObject GetReducedCost(const CountObject& cost);

// The fixed rewards, or one of the sets that chance decides about.
std::vector<CountObject> DrawRewards(const ResourceData& resource);

struct GrantedReward {
    std::vector<CountObject> received;
    std::vector<CountObject> left;
};
// Gives the player as much as fits. `source` is what it came from, for the books.
GrantedReward GrantHarvest(const std::vector<CountObject>& rewards, std::string_view source);
// What was left over lies down near the cell, as a pile of that id.
void SpawnItemToGround(std::string_view lootId, Vector2Int cell, const std::vector<CountObject>& itemsDrop);

// The last step of every harvest: it is counted, quests hear of it, and it is saved.
void AnnounceHarvest(const std::string& id, Vector2Int cell);
