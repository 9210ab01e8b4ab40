// Harvests a resource a number of times. Obstacles count when they are built, and baths when their energy is collected.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class Mineral;

class AutoPlayHarvestQuest : public AutoPlayQuest {
public:
    void Activate(Found<QuestData> data, Record<QuestState> state) override;

    // Returns the nearest resource that can be harvested, or one that turns into it. Empty if another state has taken over.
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
