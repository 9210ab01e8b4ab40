#include "game/catalog/items/ConfigWrapperItem.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperMap.h"

void ConfigWrapperItem::LoadConfig() {
    materials.Add(ConfigWrapperMap::ReadOfAllIslands<MaterialData>("ConfigMaterials"), &MaterialData::id);
    specialItems.Add(ConfigWrapperMap::ReadOfAllIslands<SpecialItemData>("ConfigSpecials"), &SpecialItemData::id);
    tools.Add(ConfigWrapperMap::ReadOfAllIslands<ToolData>("ConfigTools"), &ToolData::id);
    boostersTime.Add(RemoteSettings::GetConfigArray<BoosterTimeData>("ConfigBoosterTime"), &BoosterTimeData::id);
    pickBoxs.Add(RemoteSettings::GetConfigArray<PickBoxData>("ConfigPickBox"), &PickBoxData::id);

    for (const auto& building : ConfigWrapperBuilding::GetAllBuildings())
        for (const std::string& id : building->canCraft) craftFrom.try_emplace(id, building->id);
    for (const auto& tool : tools.All())
        if (tool->IsFood()) foodIds.insert(tool->id);
    RememberIslands(materials);
    RememberIslands(tools);
    RememberIslands(specialItems);
    RememberIslands(boostersTime);
    RememberIslands(pickBoxs);
}

template<class T> void ConfigWrapperItem::RememberIslands(const Records<T>& records) {
    for (const auto& record : records.All())
        if (!mapSpecific.try_emplace(record->id, record->mapId).second)
            LogError("[Catalogue] two kinds of items have the id \"" + record->id + "\"");
}

void ConfigWrapperItem::UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) {
    tools.Override(remoteConfig.tools, &ToolData::id);
    specialItems.Override(remoteConfig.specials, &SpecialItemData::id);
}

Found<CraftableItem> ConfigWrapperItem::GetCraftableItem(std::string_view id) {
    if (const auto tool = GetToolData(id)) return tool;
    return GetBoosterTimeData(id);
}

ConfigWrapperItem::Terms ConfigWrapperItem::TermsOf(std::string_view id) {
    const auto termsOf = [](const auto& item) { return item ? Terms{std::max(item->gemPerOne, 0.0f), item->unlockLevel} : Terms(); };
    if (id.starts_with("m_")) return termsOf(GetMaterialData(id));
    if (id.starts_with("t_")) return termsOf(GetToolData(id));
    if (id.starts_with("bs")) return termsOf(GetBoosterTimeData(id));
    if (id.starts_with("s_"))
        if (const auto special = GetSpecialItemData(id)) return {std::max(special->gemPerOne, 0.0f), special->unlockLevel, special->canBuy};
    return {};
}

std::string ConfigWrapperItem::GetCraftSource(std::string_view craftableId) {
    const auto found = Instance().craftFrom.find(craftableId);
    return found == Instance().craftFrom.end() ? "" : found->second;
}

int ConfigWrapperItem::GetMapSpecific(std::string_view id) {
    const auto found = Instance().mapSpecific.find(id);
    return found == Instance().mapSpecific.end() ? 0 : found->second;
}
