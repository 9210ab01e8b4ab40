#include "game/crafting/salvage/Salvage.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

std::string Salvage::RewardId(const CraftState& craft) { return ConfigWrapperItem::GetToolData(craft.id)->reward.id; }

std::vector<CountObject> Salvage::CalculateReward(const CraftState& ready) {
    return DrawRewards(*ConfigWrapperResource::GetResourceData(RewardId(ready)));
}

bool Salvage::CheckRoom() {
    if (DataWrapperItem::InventoryCount() < DataWrapperInfo::MaxInventory()) return true;
    Crafts::ShowInventoryFull(Constants::ID::SALVAGE_BOX_ID);
    return false;
}

bool Salvage::Collect(const QueuedCraft& ready, const std::function<void()>& earn) {
    if (!DataWrapperTool::HarvestSalvageTool(ready)) return false;
    earn();
    DataWrapperInfo::AddExp(ConfigWrapperItem::GetToolData(ready->id)->craftExp);
    DataController::SaveData(true);
    return true;
}

void Salvage::LogSpent(const CraftState& collected) {
    for (const CountObject& given : ConfigWrapperItem::GetToolData(collected.id)->requirements)
        GameUtils::LogCurrencySpend(given.id, Constants::ID::SALVAGE_BOX_ID, given.count);
}
