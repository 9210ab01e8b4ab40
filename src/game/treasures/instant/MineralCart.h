// A cart, a heap or a basket that can be harvested every day. It gives the first reward of its catalogue record, even
// if the storage is full.
#pragma once

#include "game/treasures/instant/MineralInstant.h"

class MineralCart : public MineralInstant {
public:
    void OnHarvest() override;

private:
    DESCRIBE(MineralCart, MineralInstant)
};
