#include "game/inventory/InventoryTabs.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/inventory/EleInventoryUI.h"
#include "game/inventory/InventoryBadge.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(TabInventory)
REGISTER(TabMaterialInventory)
REGISTER(TabToolInventory)
REGISTER(TabSpecialInventory)
REGISTER(TabIslandInventory)

namespace {
// Items without an island count as items of the home island.
template<class Data> void AddItemsOf(int island, std::vector<Found<Data>> items, std::vector<std::string>& ids) {
    std::ranges::stable_sort(items, {}, [](const Found<Data>& item) { return item->unlockLevel; });
    for (const Found<Data>& item : items)
        if (std::max(item->mapId, Constants::HOME_ISLAND) == island) ids.push_back(item->id);
}

// Removes currencies such as "ss_000", which are among the special items.
void DropCurrencies(std::vector<std::string>& ids) {
    std::erase_if(ids, [](const std::string& id) { return id.find('_') != 1; });
}
}

void TabInventory::SpawnItems() {
    ids = ListItems();
    while (elementHolder->Children().size() < ids.size()) Instantiate(eleStorageTemplate, &*elementHolder);
}

void TabInventory::OnEnabled() {
    for (std::size_t i = 0; i < ids.size(); ++i) elementHolder->Child(i).Get<EleInventoryUI>()->Init(ids[i]);
}

std::vector<std::string> TabMaterialInventory::ListItems() const {
    std::vector<std::string> items;
    AddItemsOf(Constants::HOME_ISLAND, ConfigWrapperItem::GetAllMaterialData(), items);
    return items;
}

std::vector<std::string> TabToolInventory::ListItems() const {
    std::vector<std::string> items;
    AddItemsOf(Constants::HOME_ISLAND, ConfigWrapperItem::GetAllToolData(), items);
    std::erase_if(items, ConfigWrapperItem::IsFood);
    std::erase(items, Constants::ID::SALVAGE_BOX_ID);  // opened as soon as it is collected
    return items;
}

void TabSpecialInventory::OnEnabled() {
    TabInventory::OnEnabled();
    InventoryBadge::Set(false);
}

std::vector<std::string> TabSpecialInventory::ListItems() const {
    std::vector<std::string> items;
    AddItemsOf(Constants::HOME_ISLAND, ConfigWrapperItem::GetAllSpecialItemData(), items);
    DropCurrencies(items);
    for (const auto& box : ConfigWrapperItem::GetAllPickBoxData()) items.push_back(box->id);
    return items;
}

std::vector<std::string> TabIslandInventory::ListItems() const {
    const int island = DataWrapperInfo::CurrentMap().id;
    if (DataWrapperInfo::IsAtHome()) return {};
    std::vector<std::string> items;
    AddItemsOf(island, ConfigWrapperItem::GetAllMaterialData(), items);
    AddItemsOf(island, ConfigWrapperItem::GetAllToolData(), items);
    AddItemsOf(island, ConfigWrapperItem::GetAllSpecialItemData(), items);
    DropCurrencies(items);
    return items;
}
