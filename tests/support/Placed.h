// For games that begin with a building of the build menu.
#pragma once

#include "game/save/island/DataWrapperBuilding.h"
#include "tests/support/GameTest.h"

// It stands, built, in the middle of the home island's first zone.
inline Progress WithPlaced(std::string id, Progress progress) {
    progress.andAlso = [id = std::move(id), more = std::move(progress.andAlso)](GameData& data) {
        DataWrapperBuilding::CreateBuilding(id, {-4, -29})->level = 1;
        if (more) more(data);
    };
    return progress;
}
