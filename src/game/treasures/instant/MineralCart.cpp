#include "game/treasures/instant/MineralCart.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(MineralCart)

void MineralCart::OnHarvest() {
    MineralInstant::OnHarvest();
    const std::vector<CountObject> rewards = ConfigWrapperResource::GetResourceData(id)->rewards;
    if (!rewards.empty()) DataWrapperItem::AddItem(rewards.front().id, rewards.front().count);
    ItemProp::Spawn(rewards, ItemProp::OnScreen(Object().Position() + Vector3{0, 1}));
    DeactivateMineral();
}
