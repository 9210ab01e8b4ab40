// Builds a building up to a level, repairs a bridge, or places animals, through the build menu, the bar that confirms the place, and the
// popups that take the materials.
#pragma once

#include "debug/bot/tasks/AutoPlayQuest.h"

class BuildingObject;

class AutoPlayBuildingQuest : public AutoPlayQuest {
private:
    void Work() override;
    void BuildHouse(const std::string& id);
    void Raise(BuildingObject& house);
    void BuildBridge(const std::string& id);
    void PlaceAnimal(const std::string& id);
    // Shows the tester why the quest cannot be done yet, and skips it until later.
    void Postpone(const std::string& why);

    DESCRIBE(AutoPlayBuildingQuest, AutoPlayQuest)
};
