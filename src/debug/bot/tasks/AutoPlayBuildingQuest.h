// Puts a building up and raises it to a level, mends a bridge, or puts up animals: through the build menu, the bar that
// asks for the place, and the popups that take the materials.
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
    // Tells the tester what the player has not reached yet, and leaves the quest for later.
    void Postpone(const std::string& why);

    DESCRIBE(AutoPlayBuildingQuest, AutoPlayQuest)
};
