// Interface to the HUD's counters, to which the icons of rewards fly. The HUD implements it. Without a HUD, no icons
// fly; the player has the rewards anyway.
#pragma once

#include "runtime/scene/Scene.h"

// Targets of the icons: the counters, and the family's table for food.
enum class RewardCounter { Bag, Gem, Energy, Exp, Build, Table, GardenEvent };

class RewardCounters {
public:
    virtual ~RewardCounters() = default;
    virtual Handle<SceneObject> CounterOf(RewardCounter counter) const = 0;
};
