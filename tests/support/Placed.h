// For tests that start with a building from the build menu on the island.
#pragma once

#include "game/save/island/DataWrapperBuilding.h"
#include "tests/support/GameTest.h"

// Adds the building to `progress`, completed and in the middle of the first zone of the home island.
inline Progress WithPlaced(std::string id, Progress progress) {
    progress.changeSave = [id = std::move(id), more = std::move(progress.changeSave)](GameData& data) {
        DataWrapperBuilding::CreateBuilding(id, {-4, -29})->level = 1;
        if (more) more(data);
    };
    return progress;
}
