// Gets a number of an item: by crafting, planting, feeding an animal, salvaging or harvesting. Items that belong to no island, and on other
// islands items from home, are simply added. All other tasks use this one to get what they lack.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class AutoPlayReceiveItemQuest : public AutoPlayQuest {
public:
    void Activate(Found<QuestData> data, Record<QuestState> state) override;

    // True if no harvest is certain to give the item, for example if only chests contain it.
    static bool ComesByChance(const std::string& itemId);
    // True if the item comes only by chance, and nothing is left to open on the island that could contain it.
    static bool IsOutOfLuckFor(const std::string& itemId);
    // Crafts an item. The materials are simply added.
    static void CreateItem(const std::string& itemId);
    static void PlantCrop(const std::string& plantId);  // on every plot

private:
    static std::vector<std::string> SourcesOf(const std::string& itemId);
    void Work() override;
    void OnFulfilled() override { itemTarget.clear(); }
    void HarvestNextOf(std::vector<std::string> resources);

    // Of several resources that yield the item, one is harvested as long as that brings some, then the next one. Other tasks may run in
    // between.
    std::string itemTarget;
    int itemCountBeforeActivate = -1;
    std::size_t loopIndex = 0;
    DESCRIBE(AutoPlayReceiveItemQuest, AutoPlayQuest)
};
