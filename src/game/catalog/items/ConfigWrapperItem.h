// All items except currencies: their prices, recipes and sources.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperItem : public ConfigWrapper<ConfigWrapperItem> {
public:
    void LoadConfig() override;  // the buildings must be loaded before, because they list what they craft
    void UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) override;

    static Found<MaterialData> GetMaterialData(std::string_view id) { return Instance().materials.Find(id); }
    static Found<ToolData> GetToolData(std::string_view id) { return Instance().tools.Find(id); }
    static Found<SpecialItemData> GetSpecialItemData(std::string_view id) { return Instance().specialItems.Find(id); }
    static Found<BoosterTimeData> GetBoosterTimeData(std::string_view id) { return Instance().boostersTime.Find(id); }
    static Found<PickBoxData> GetPickBoxData(std::string_view id) { return Instance().pickBoxs.Find(id); }
    static Found<CraftableItem> GetCraftableItem(std::string_view id);  // a tool or a booster

    static const std::vector<Found<MaterialData>>& GetAllMaterialData() { return Instance().materials.All(); }
    static const std::vector<Found<ToolData>>& GetAllToolData() { return Instance().tools.All(); }
    static const std::vector<Found<SpecialItemData>>& GetAllSpecialItemData() { return Instance().specialItems.All(); }
    static const std::vector<Found<BoosterTimeData>>& GetAllBoosterTimeData() { return Instance().boostersTime.All(); }
    static const std::vector<Found<PickBoxData>>& GetAllPickBoxData() { return Instance().pickBoxs.All(); }

    static bool IsFood(std::string_view id) { return Instance().foodIds.contains(id); }
    // Returns the price of one item in gems, not rounded; 0 if it has no price.
    static float GetItemCost(std::string_view id) { return TermsOf(id).gemPerOne; }
    static bool IsItemCanBuy(std::string_view id) { return TermsOf(id).canBuy; }
    static int GetItemUnlockLevel(std::string_view id) { return TermsOf(id).unlockLevel; }
    // Returns the building that crafts the item; empty if there is none.
    static std::string GetCraftSource(std::string_view craftableId);
    // Returns the island that the item belongs to; 0 if unknown.
    static int GetMapSpecific(std::string_view id);

private:
    struct Terms {
        float gemPerOne = 0;
        int unlockLevel = 0;
        bool canBuy = true;
    };
    static Terms TermsOf(std::string_view id);
    template<class T> void RememberIslands(const Records<T>& records);

    Records<MaterialData> materials;
    Records<ToolData> tools;
    Records<SpecialItemData> specialItems;
    Records<BoosterTimeData> boostersTime;
    Records<PickBoxData> pickBoxs;
    std::map<std::string, std::string, std::less<>> craftFrom;
    std::map<std::string, int, std::less<>> mapSpecific;
    std::set<std::string, std::less<>> foodIds;
};
