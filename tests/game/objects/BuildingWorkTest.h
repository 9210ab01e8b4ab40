// A new game on the home island, for tests of what is built, moved and mended there.
#pragma once

#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/GameTest.h"

class BuildingWorkTest : public GameTest {
protected:
    BuildingWorkTest() {
        StartNewGame();
        Play(2s);
    }

    static BuildingObject& Building(std::string_view id) { return *MapManager::Instance()->GetBuildingById(id); }
    static int LevelOf(std::string_view id) { return DataWrapperBuilding::GetBuildingLevel(id); }
    void Own(std::string_view id, int amount) { DataWrapperItem::AddItem(id, amount - Owned(id)); }

    // Where it is on the screen then.
    Vector2 LookAt(std::string_view name) {
        CameraController::Instance()->MoveTo(FindByName(name), {0, 1}, 0.05f);
        Play(200ms);
        return ScreenPointOf(*FindByName(name));
    }
    // And waits for what opens.
    void Visit(std::string_view name) {
        TapAt(LookAt(name));
        Play(400ms);
    }
};
