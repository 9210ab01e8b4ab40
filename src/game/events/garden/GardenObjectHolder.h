// One object of home's garden, such as its gate or all its lamps, in the version that the player has chosen. Where it
// stands and how it looks is told in catalog/events/GardenLook.h.
#pragma once

#include "game/events/garden/GardenGroundChange.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Template.h"

struct GardenLook;

class GardenObjectHolder : public Component {
public:
    const std::string& ID() const { return id; }
    void Stand(const GardenLook& look);
    void SpawnObject(int version);

private:
    std::string id;
    Template piece;
    Handle<GardenGroundChange> ground;  // of the ground alone
    std::vector<Handle<SpriteRenderer>> pieces;
    DESCRIBE(GardenObjectHolder, Component, id, piece, ground)
};
