#include "game/hud/levelup/LevelUnlocks.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/Constants.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"

namespace {
constexpr int levelOfTheLateBridge = 15;
constexpr std::string_view lateBridge = "br_1_5";

void AddBuildings(std::vector<LevelUnlock>& unlocks, int level) {
    for (const std::string& id : ConfigWrapperBuilding::GetBuildingsByMapId(Constants::HOME_ISLAND)) {
        if (id == Constants::ID::FARM_ID) continue;
        const auto records = ConfigWrapperBuilding::GetAllDataOfBuilding(id);
        const auto first = std::ranges::find_if(records, [&](const auto& data) { return data->unlockLevel == level && !data->isSpawned; });
        if (first != records.end()) unlocks.push_back({id, (*first)->level});
    }
}
}

std::vector<LevelUnlock> FeaturesUnlockedAt(int level) {
    std::vector<LevelUnlock> unlocks;
    const int plots = ConfigWrapperLevel::GetLevelData(level)->maxFarm - ConfigWrapperLevel::GetLevelData(level - 1)->maxFarm;
    if (plots >= 1) unlocks.push_back({std::string(Constants::ID::FARM_ID), 0, plots});
    AddBuildings(unlocks, level);
    if (level == levelOfTheLateBridge) unlocks.push_back({std::string(lateBridge)});
    for (const auto& decoration : ConfigWrapperDecoration::GetAllDecorationData())
        if (decoration->unlockLevel == level && decoration->maxQuantity > 0) unlocks.push_back({decoration->id});
    const auto& islands = ConfigWrapperMap::GetAllMapDatas();
    const auto island = std::ranges::find_if(islands, [&](const auto& data) { return data->unlockLevel == level; });
    if (island != islands.end()) unlocks.push_back({"IconMap_" + std::to_string((*island)->mapId)});
    for (const auto& animal : ConfigWrapperAnimal::GetAllAnimals())
        if (animal->unlockLevel == level && animal->id != DailyRewardCalendar::dogId) unlocks.push_back({animal->id});
    return unlocks;
}

std::vector<LevelUnlock> ItemsUnlockedAt(int level) {
    std::vector<LevelUnlock> unlocks;
    bool hasLighthouseTool = false;  // only the first one is listed
    const auto add = [&](const auto& items) {
        for (const auto& item : items) {
            if (item->mapId != Constants::HOME_ISLAND || item->unlockLevel != level) continue;
            if (!item->id.starts_with(Constants::SpecialID::TOOL_LIGHTHOUSE) || !std::exchange(hasLighthouseTool, true))
                unlocks.push_back({item->id});
        }
    };
    add(ConfigWrapperItem::GetAllToolData());
    add(ConfigWrapperItem::GetAllMaterialData());
    add(ConfigWrapperItem::GetAllSpecialItemData());
    return unlocks;
}
