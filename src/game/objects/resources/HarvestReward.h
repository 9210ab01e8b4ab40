// Costs and rewards of a harvest. Rewards that do not fit into the inventory are dropped on the ground as a pile.
#pragma once

#include "game/catalog/island/ResourceData.h"
#include "runtime/base/Math.h"

// Energy costs are reduced during a certain mini event. Other costs are returned unchanged.
CountObject GetReducedCost(const CountObject& cost);

// Returns one of the resource's random reward sets, or its fixed rewards if it has none.
std::vector<CountObject> DrawRewards(const ResourceData& resource);

struct GrantedReward {
    std::vector<CountObject> received;
    std::vector<CountObject> left;  // did not fit
};
// Adds the rewards to the inventory as far as they fit. `source` is reported to analytics.
GrantedReward GrantHarvest(const std::vector<CountObject>& rewards, std::string_view source);
// Drops items near the cell, as a pile with the id `lootId`.
void SpawnItemToGround(std::string_view lootId, Vector2Int cell, const std::vector<CountObject>& itemsDrop);

// Last step of every harvest: counts it, sends OnMiningResource (for quests, for example) and saves.
void AnnounceHarvest(const std::string& id, Vector2Int cell);
