// The player's animals, plots and decorations are where they were left.
#pragma once

#include "game/island/SavedThings.h"
#include "runtime/scene/Component.h"

class SavedFarm : public Component, public SavedThings {
public:
    void PlaceOn(MapManager& island) override;

private:
    DESCRIBE(SavedFarm, Component)
};
