// Lists what a level unlocks, in the order in which the level-up popup shows it.
#pragma once

#include "runtime/base/Standard.h"

struct LevelUnlock {
    std::string id;
    int level = 0;  // of a building
    int quantity = 0;
    bool operator==(const LevelUnlock&) const = default;
};

// Plots, buildings, a bridge, decorations, an island, animals.
std::vector<LevelUnlock> FeaturesUnlockedAt(int level);
// Tools, materials and special items of the home island.
std::vector<LevelUnlock> ItemsUnlockedAt(int level);
