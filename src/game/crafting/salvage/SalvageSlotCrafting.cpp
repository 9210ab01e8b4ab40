#include "game/crafting/salvage/SalvageSlotCrafting.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/MessageManager.h"
#include "game/crafting/salvage/Salvage.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/rewards/Rewards.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(SalvageSlotCrafting)

std::string SalvageSlotCrafting::IconId() const { return Crafts::IsComplete(*craft) ? Salvage::RewardId(*craft) : craft->id; }

void SalvageSlotCrafting::Harvest() { HarvestWith(SalvageUI::EarnReward); }

void SalvageSlotCrafting::QuickHarvest() {
    HarvestWith([this](std::vector<CountObject> rewards) { Rewards::Grant({std::move(rewards), Salvage::source}, Object()); });
}

void SalvageSlotCrafting::HarvestWith(const std::function<void(std::vector<CountObject>)>& earn) {
    if (!IsComplete() || !Salvage::CheckRoom()) return;
    Collect([&, ready = craft] {
        earn(Salvage::CalculateReward(*ready));
        Salvage::LogSpent(*ready);
    });
}

void SalvageSlotCrafting::HarvestOnTut() {
    if (!IsComplete()) return;
    Collect([] {
        constexpr const char* scrap = "m_24";
        SalvageUI::EarnReward({{scrap, 1}});
        ++DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, scrap)->count;
    });
}

void SalvageSlotCrafting::Collect(const std::function<void()>& earn) {
    const QueuedCraft ready = craft;
    if (!Salvage::Collect(ready, earn)) return;
    AudioManager::PlaySfx(harvestClip);
    Crafts::AnnounceCollected(ready);
}

void SalvageSlotCrafting::AnnounceCancelled(const CraftState& cancelled) const {
    const auto recipe = ConfigWrapperItem::GetToolData(cancelled.id);
    if (recipe->requirements.empty()) Crafts::AnnounceChange();
    else MessageManager::SendMessage({QenMessageType::OnAlterCrafting, recipe->requirements[0].id, recipe->requirements[0].count});
    MessageManager::SendMessage({QenMessageType::OnDataChange, true});
}
