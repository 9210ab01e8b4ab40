// Starts to produce something a number of times: crafts an item, plants a crop, feeds an animal, or builds an obstacle.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class AutoPlayCraftQuest : public AutoPlayQuest {
public:
    static void BuildObstacle(const std::string& baseId);
    static void PlantCrop(const std::string& plantId);  // on the first plot

private:
    void Work() override;
    static void Craft(const std::string& itemId);

    DESCRIBE(AutoPlayCraftQuest, AutoPlayQuest)
};
