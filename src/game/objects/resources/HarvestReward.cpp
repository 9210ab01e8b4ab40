#include "game/objects/resources/HarvestReward.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/loot/Loot.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Random.h"

namespace {
constexpr std::string_view discountEvent = "reduce_energy";

int FreeInventory() {
    return std::clamp(DataWrapperInfo::MaxInventory() - DataWrapperItem::InventoryCount(), 0, DataWrapperInfo::MaxInventory());
}
}

CountObject GetReducedCost(const CountObject& cost) {
    if (cost.id != Constants::ID::ENERGY_ID || !DataWrapperMiniEvent::IsEventActive(discountEvent)) return cost;
    const float rate = ConfigWrapperMiniEvent::GetMiniEventConfig(discountEvent)->rate;
    const float count = float(cost.count);
    return {cost.id, cost.count - int(std::floor(count - rate * count))};
}

std::vector<CountObject> DrawRewards(const ResourceData& resource) {
    if (resource.randomRewards.empty()) return resource.rewards;
    const int roll = Random::Range(0, 100);
    const auto rate = std::ranges::find_if(resource.randomRates, [roll](int upTo) { return roll < upTo; });
    // If the catalogue has no set for the last rate, use the last set that exists.
    const std::size_t set = std::min(std::size_t(rate - resource.randomRates.begin()), resource.randomRewards.size() - 1);
    return resource.randomRewards[set].array;
}

GrantedReward GrantHarvest(const std::vector<CountObject>& rewards, std::string_view source) {
    GrantedReward granted;
    for (const CountObject& reward : rewards) {
        GameUtils::LogCurrencyEarn(reward.id, source, reward.count, Constants::GroupVyr::INGAME);
        if (ConfigWrapperDecoration::IsStorageObject(reward.id)) {
            DataWrapperStorage::AddObjectToStorage(reward.id, reward.count);
            continue;
        }
        const int fitting = DataWrapperItem::UsesInventorySpace(reward.id) ? std::min(reward.count, FreeInventory()) : reward.count;
        if (fitting < reward.count) granted.left.emplace_back(reward.id, reward.count - fitting);
        if (fitting > 0) {
            DataWrapperItem::AddItem(reward.id, fitting);
            granted.received.emplace_back(reward.id, fitting);
        }
    }
    return granted;
}

void SpawnItemToGround(std::string_view lootId, Vector2Int cell, const std::vector<CountObject>& itemsDrop) {
    constexpr int range = 5;
    if (itemsDrop.empty()) return;
    Vector2Int target = cell;
    IsometricPathFinding::Instance()->FindEmptyPosition(cell, {1, 1}, range, target);
    Loot::Throw(lootId, target, itemsDrop);
}

void AnnounceHarvest(const std::string& id, Vector2Int cell) {
    ++DataWrapperQuest::GetAchievement(AchievementType::MiningResource, id)->count;
    MessageManager::SendMessage({QenMessageType::OnMiningResource, id, cell});
    DataController::SaveData(true);
}
