// What the HUD does for things in the world. Its component takes a role by deriving from it; where none has, nothing
// happens, and nothing is lost: rewards are the player's before they fly.
#pragma once

#include "runtime/scene/Scene.h"

// Where rewards fly: the counters, and for food the family's table.
enum class RewardCounter { Bag, Gem, Energy, Exp, Build, Table, GardenEvent };

class RewardCounters {
public:
    virtual ~RewardCounters() = default;
    virtual Handle<SceneObject> CounterOf(RewardCounter counter) const = 0;
};
