// Harvests a resource so many times. Obstacles count when they are raised, and baths when their energy is collected.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class Mineral;

class AutoPlayHarvestQuest : public AutoPlayQuest {
public:
    void Activate(Found<QuestData> data, Record<QuestState> state) override;

    // The nearest that can be harvested, or what it comes from. Empty when the bot was handed over instead.
    Handle<Mineral> GetMineralForHarvest(const std::string& resourceId);
    static void BuildObstacle(const std::string& baseId);

private:
    void Work() override;
    bool ChooseMineral();
    void HarvestMineral();
    static void CollectEnergy(const std::string& buildingId);

    Handle<Mineral> currentMineral;
    DESCRIBE(AutoPlayHarvestQuest, AutoPlayQuest)
};
