// The ground of the garden, whose tiles change with the version. A tap on it calls a helper there.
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
