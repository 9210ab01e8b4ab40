// A cart, a heap or a basket that is full again every day. It gives the first reward of its record, however full the store is.
#pragma once

#include "game/treasures/instant/MineralInstant.h"

class MineralCart : public MineralInstant {
public:
    void OnHarvest() override;

private:
    DESCRIBE(MineralCart, MineralInstant)
};
