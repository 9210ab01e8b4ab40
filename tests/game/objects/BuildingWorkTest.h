// Base of the tests for building, moving and repairing on the islands.
#pragma once

#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/support/GameTest.h"

class BuildingWorkTest : public GameTest {
protected:
    static BuildingObject& Building(std::string_view id) { return *MapManager::Instance()->GetBuildingById(id); }
    static int LevelOf(std::string_view id) { return DataWrapperBuilding::GetBuildingLevel(id); }
    static int Counted(AchievementType type, std::string_view id) { return DataWrapperQuest::GetAchievement(type, id)->count; }
    void Own(std::string_view id, int amount) { DataWrapperItem::AddItem(id, amount - Owned(id)); }

    // Moves the view there, and returns the object's place on the screen.
    Vector2 LookAt(std::string_view name) {
        Look(name);
        Step();
        return ScreenPointOf(*FindByName(name));
    }
    // Moves the view there, taps the object, and waits for its popup.
    void Visit(std::string_view name) {
        TapAt(LookAt(name));
        Play(400ms);
    }
    void Reopen() {
        Restart();
        AwaitGone("Curtain");
    }
    // Pays all rows of the open popup for which the player has the items.
    void PayAllRows() {
        for (const std::string row : {"Row1/Use", "Row2/Use", "Row3/Use"})
            if (Exists(row)) Tap(row);
        Play(1s);
    }
};
