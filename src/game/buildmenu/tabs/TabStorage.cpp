#include "game/buildmenu/tabs/TabStorage.h"

#include "game/buildmenu/cards/StorageElement.h"
#include "game/catalog/island/BuildingData.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/save/player/DataWrapperStorage.h"

REGISTER(TabStorage)

namespace {
// Returns nothing for objects that are not in the catalogue; they cannot be placed.
std::optional<int> UnlockLevelOf(const CountObject& stored) {
    if (const auto decoration = ConfigWrapperDecoration::GetDecorationData(stored.id)) return decoration->unlockLevel;
    if (const auto building = ConfigWrapperBuilding::GetBuildingData(stored.id, 1)) return building->unlockLevel;
    return {};
}
}

void TabStorage::OnEnabled() {
    handTut->SetActive(false);
    std::vector<CountObject> stored;
    for (const auto& object : DataWrapperStorage::GetAllObjectsInStorage())
        if (object->count >= 1 && UnlockLevelOf(*object)) stored.push_back(*object);
    std::ranges::stable_sort(stored, {}, UnlockLevelOf);

    while (elements.size() < stored.size()) AddCard<StorageElement>();
    for (std::size_t i = 0; i < elements.size(); ++i) {
        if (i < stored.size()) elements[i]->Get<StorageElement>()->InitData(stored[i]);
        else elements[i]->Object().SetActive(false);
    }
    ShowTextIfEmpty();
}
