#include "game/save/island/DataWrapperLoot.h"

#include "game/save/player/DataWrapperInfo.h"

void DataWrapperLoot::AddLoot(std::string_view id, RecordList<CountObject> items, Vector2Int cell) {
    MapState& map = DataWrapperInfo::CurrentMap();
    const auto loot = std::make_shared<LootState>(std::string(id), std::move(items), cell);
    map.loots.push_back(loot);
    map.lootDict[cell] = loot;
}

void DataWrapperLoot::RemoveLoot(Vector2Int cell) {
    MapState& map = DataWrapperInfo::CurrentMap();
    std::erase_if(map.loots, [&](const auto& loot) { return loot->position == cell; });
    map.lootDict.erase(cell);
}

Record<LootState> DataWrapperLoot::GetLootAtPos(Vector2Int cell) {
    const auto& loots = DataWrapperInfo::CurrentMap().lootDict;
    const auto found = loots.find(cell);
    return found == loots.end() ? nullptr : found->second;
}
