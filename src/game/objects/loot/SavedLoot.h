// Places the saved piles of an island.
#pragma once

#include "game/island/SavedThings.h"
#include "runtime/scene/Component.h"

class SavedLoot : public Component, public SavedThings {
public:
    void PlaceOn(MapManager& island) override;

private:
    DESCRIBE(SavedLoot, Component)
};
