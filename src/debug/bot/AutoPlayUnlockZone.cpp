#include "debug/bot/AutoPlayUnlockZone.h"

#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUtils.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"

REGISTER(AutoPlayUnlockZone)

std::vector<Handle<Bridge>> AutoPlayUnlockZone::BridgesToMend() {
    MapManager& island = *MapManager::Instance();
    std::vector<Handle<Bridge>> bridges = island.Registry().GetAll<Bridge>();
    std::erase_if(bridges, [&](const Handle<Bridge>& bridge) {
        return bridge->IsUnlocked() || !AutoPlayUtils::IsUnlocked(*ConfigWrapperBridge::GetBridgeData(bridge->ID())) ||
               !island.IsZoneUnlock(AutoPlaySteps::StartCellOf(*bridge));
    });
    return bridges;
}

void AutoPlayUnlockZone::Activate() {
    TakeOver();
    const auto bridges = BridgesToMend();
    if (bridges.empty()) Machine().BecomeIdle();
    else if (AutoPlaySteps::ReachOrClearWayTo(AutoPlaySteps::StartCellOf(*bridges.front()))) AutoPlaySteps::Build(bridges.front()->ID(), 1);
}
