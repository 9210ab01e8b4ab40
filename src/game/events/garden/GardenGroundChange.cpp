#include "game/events/garden/GardenGroundChange.h"

REGISTER(GardenGroundChange)

void GardenGroundChange::ChangeSprites(int version) {
    const Tile ground = Tile::Named("g_0_" + std::to_string(version));
    const CellBounds bounds = lawn->UsedBounds();
    for (int y = bounds.min.y; y <= bounds.max.y; ++y)
        for (int x = bounds.min.x; x <= bounds.max.x; ++x)
            if (lawn->Get({x, y})) lawn->Set({x, y}, ground);
}

void GardenGroundChange::Glow(float strength) {
    constexpr float darkest = 0.16f;
    const float light = 1 - darkest * strength;
    lawn->SetColor({light, light, 1, 1});
}
