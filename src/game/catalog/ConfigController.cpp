#include "game/catalog/ConfigController.h"

#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/catalog/events/ConfigWrapperLiveops.h"
#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/catalog/events/ConfigWrapperMinigame.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperPlant.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/items/ConfigWrapperLighthouse.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/catalog/offers/ConfigWrapperRelax.h"
#include "game/catalog/quests/ConfigWrapperDialog.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"

static const ManagerRegistration<ConfigController> registration("ConfigController");

template<class... Wrappers> static std::vector<BaseConfigWrapper*> InstancesOf() { return {&Wrappers::Instance()...}; }

// The islands come first, because most other catalogues have one list per island. Buildings come before the items that they craft.
static std::vector<BaseConfigWrapper*> AllCatalogues() {
    return InstancesOf<ConfigWrapperMap, ConfigWrapperBridge, ConfigWrapperBuilding, ConfigWrapperDecoration, ConfigWrapperAnimal,
                       ConfigWrapperPlant, ConfigWrapperItem, ConfigWrapperResource, ConfigWrapperQuest, ConfigWrapperDialog,
                       ConfigWrapperLevel, ConfigWrapperEnergyPack, ConfigWrapperRelax, ConfigWrapperOrder, ConfigWrapperEventGarden,
                       ConfigWrapperMiniEvent, ConfigWrapperMinigame, ConfigWrapperLiveops, ConfigWrapperLighthouse>();
}

void ConfigController::Initialize() {
    for (BaseConfigWrapper* catalogue : AllCatalogues()) catalogue->LoadConfig();
    UpdateRemoteConfigMap();
}

void ConfigController::UpdateRemoteConfigMap() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        if (const auto remoteConfig = RemoteSettings::GetRecord<MapRemoteConfig>("map_config_" + std::to_string(island->mapId)))
            for (BaseConfigWrapper* catalogue : AllCatalogues()) catalogue->UpdateRemoteConfigMap(*remoteConfig);
}
