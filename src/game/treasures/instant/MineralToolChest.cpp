#include "game/treasures/instant/MineralToolChest.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Random.h"

REGISTER(MineralToolChest)

void MineralToolChest::OnHarvest() {
    constexpr int fewest = 1, most = 3;
    MineralInstant::OnHarvest();
    const int exp = ConfigWrapperResource::GetResourceData(id)->exp;
    DataWrapperInfo::AddExp(exp);
    for (CountObject& tool : toolRewardAmounts) tool.count = Random::Range(fewest, most + 1);
    const GrantedReward tools = GrantHarvest(toolRewardAmounts, id);

    ItemProp::Spawn({{std::string(Constants::ID::EXP_ID), exp}}, ItemProp::OnScreen(Object()));
    ItemProp::Spawn(tools.received, ItemProp::OnScreen(Object().Position() + Vector3{0, 0.55f}));
    SpawnItemToGround(Constants::ID::LOOT_RESOURCE, CurrentCellPos(), tools.left);
    DeactivateMineral();
}
