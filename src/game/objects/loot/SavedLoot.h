// Places the saved piles of an island.
#pragma once

#include "game/island/SavedObjects.h"
#include "runtime/scene/Component.h"

class SavedLoot : public Component, public SavedObjects {
public:
    void PlaceOn(MapManager& island) override;

private:
    DESCRIBE(SavedLoot, Component)
};
