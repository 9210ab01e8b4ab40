// Places the player's saved animals, plots and decorations when the island is loaded.
#pragma once

#include "game/island/SavedObjects.h"
#include "runtime/scene/Component.h"

class SavedFarm : public Component, public SavedObjects {
public:
    void PlaceOn(MapManager& island) override;

private:
    DESCRIBE(SavedFarm, Component)
};
