// How one object of home's garden stands there, for all its versions. texts/Config/GardenLooks.json has a row for each:
//
//     {"id": "g_5", "pieces": [{"x": -2.2, "y": 0.6}, {"x": 2.3, "y": 0.65, "flip": true, "size": 1.2}]}
//
// - Each piece shows the same picture, "Garden/g_5_<version>": 0 is the wild garden, 1 to 3 are those of the events. Its
//   size, pivot and shadow are those of the picture (art/gardens.json). That picture also stands for the object in lists.
// - `x` and `y` lead from the middle of the lawn to the picture's pivot, in units of the world: a
//   cell is 1 wide and 0.5 high.
// - `flat` pieces lie on the ground, under whoever walks there.
// - "g_0" is the ground itself: "Tiles/g_0_<version>" lies on every cell of the lawn. It needs no pieces, but may have some.
#pragma once

#include "runtime/base/Json.h"

struct GardenPiece {
    float x = 0;
    float y = 0;
    float size = 1;  // times that of the picture
    bool flip = false;
    bool flat = false;
    FIELDS(GardenPiece, x, y, size, flip, flat)
};

struct GardenLook {
    std::string id;
    std::vector<GardenPiece> pieces;
    FIELDS(GardenLook, id, pieces)
};
