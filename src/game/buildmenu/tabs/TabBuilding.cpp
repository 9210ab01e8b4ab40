#include "game/buildmenu/tabs/TabBuilding.h"

#include "game/buildmenu/cards/HouseElement.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/RunningTutorial.h"

REGISTER(TabBuilding)

void TabBuilding::OnCreated() {
    for (const auto& data : SortedByUnlockLevel(ConfigWrapperBuilding::GetAllBuildings())) {
        if (!data->buildable || FindCard(data->id)) continue;
        if (ConfigWrapperBuilding::GetBuildingMapId(data->id) != DataWrapperInfo::CurrentMap().id) continue;
        if (DataWrapperBuilding::GetBuildingLevel(data->id) < 0) AddCard<HouseElement>().InitData(*data);
    }
}

void TabBuilding::OnEnabled() {
    constexpr int levelOfKiln = 3;
    CardTab::OnEnabled();
    if (!RunningTutorial::Any() && DataWrapperInfo::Level() >= levelOfKiln) ShowHandAt(Constants::ID::KILN_ID);
}
