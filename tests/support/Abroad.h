// For tests on later islands: sails there with the progress that a player would have.
#pragma once

#include "game/island/CloudManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/travel/Travel.h"
#include "tests/support/GameTest.h"
#include "tests/support/SideQuests.h"

template<class Base> class Abroad : public Base {
protected:
    // Starts the game on an island without clouds. The buildings and bridges in `progress` are those of this island.
    void StartOnIsland(int island, Progress progress) {
        const auto buildings = std::exchange(progress.buildings, {});
        const auto bridges = std::exchange(progress.bridges, {});
        progress.changeSave = [also = progress.changeSave](GameData& data) {
            data.unlockCharacter.push_back(int(CharacterName::Grayson));
            if (also) also(data);
        };
        this->StartGameAt(progress);
        KeepSideQuestsQuiet(island);
        Preferences::SetInt("SideQuestReachRequirementFirstTime" + std::to_string(island), 1);  // also when their first task is finished
        SailTo(island);
        for (const CountObject& building : buildings) DataWrapperBuilding::GetBuildingState(building.id)->level = building.count;
        for (const std::string& bridge : bridges) DataWrapperBridge::UnlockBridge(bridge);
        CloudManager::Instance()->CheckCloudActive({0, 0}, 40);
        SailTo(island);
    }

    void SailTo(int island) {
        ASSERT_TRUE(Travel::GoToMap(island));
        this->PlayUntilScene("MAP_" + std::to_string(island));
        this->AwaitGone("Curtain");
    }

    // Raises the building by one level without paying.
    static void Raise(std::string_view building) { MapManager::Instance()->GetBuildingById(building)->RaiseLevel(); }

    void Hear(const std::string& dialog) {
        this->Await("Speech/Line", Strings::Get(dialog + "_1"));
        this->Press("Box/Skip");
        this->AwaitGone("Speech/Line");
    }
};
