// The ground of home's garden: the lawn is laid anew for each version. Helpers walk on it as on any other ground.
#pragma once

#include "game/shell/touch/TapMarkers.h"
#include "runtime/drawing/Tilemap.h"

class GardenGroundChange : public Component, public ISkipColliderOnClick {
public:
    void ChangeSprites(int version);
    void Glow(float strength);

private:
    Handle<Tilemap> lawn;
    DESCRIBE(GardenGroundChange, Component, lawn)
};
