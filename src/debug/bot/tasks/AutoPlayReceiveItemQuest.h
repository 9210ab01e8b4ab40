// Gets so many of an item: crafts it, plants it, feeds an animal, salvages or harvests for it. What belongs to no island,
// and abroad what belongs to home, is simply added. Every other task comes here for what it lacks.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class AutoPlayReceiveItemQuest : public AutoPlayQuest {
public:
    void Activate(Found<QuestData> data, Record<QuestState> state) override;

    // No harvest is sure to bring it, as with what only chests hold.
    static bool ComesByChance(const std::string& itemId);
    // It comes by chance, and the island has no chance left that the player can take now.
    static bool IsOutOfLuckFor(const std::string& itemId);
    // The materials are added, not gathered.
    static void CreateItem(const std::string& itemId);
    static void PlantCrop(const std::string& plantId);  // on every plot

private:
    static std::vector<std::string> SourcesOf(const std::string& itemId);
    void Work() override;
    void OnFulfilled() override { itemTarget.clear(); }
    void HarvestNextOf(std::vector<std::string> resources);

    // The resources that yield an item take turns, across hand-overs: one is harvested again as long as that brings some.
    std::string itemTarget;
    int itemCountBeforeActivate = -1;
    std::size_t loopIndex = 0;
    DESCRIBE(AutoPlayReceiveItemQuest, AutoPlayQuest)
};
