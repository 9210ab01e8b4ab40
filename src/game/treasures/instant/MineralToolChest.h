// A toolbox that gives experience and one to three of each of three tools, every day.
#pragma once

#include "game/treasures/instant/MineralInstant.h"

class MineralToolChest : public MineralInstant {
public:
    void OnHarvest() override;

private:
    std::vector<CountObject> toolRewardAmounts{{"t_01", 0}, {"t_04", 0}, {"t_09", 0}};
    DESCRIBE(MineralToolChest, MineralInstant)
};
