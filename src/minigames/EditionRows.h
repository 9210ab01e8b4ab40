// The rows of all editions of all minigames, in one list.
#pragma once

#include "minigames/brickbreak/BrickRows.h"
#include "minigames/eggminer/MinerRows.h"
#include "minigames/merge/MergeRows.h"
#include "minigames/smash/SmashRows.h"

inline std::vector<EditionRow> AllEditionRows() {
    std::vector<EditionRow> all;
    const auto add = [&](const auto& rows) {
        std::ranges::transform(rows, std::back_inserter(all), [](const auto& row) { return row.edition; });
    };
    add(smashRows);
    add(minerRows);
    add(brickRows);
    add(mergeRows);
    return all;
}
