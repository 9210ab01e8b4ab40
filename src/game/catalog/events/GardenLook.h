// The layout of one object in the home island's garden, for all its versions. texts/Config/GardenLooks.json has a row for each object:
//
//     {"id": "g_5", "pieces": [{"x": -2.2, "y": 0.6}, {"x": 2.3, "y": 0.65, "flip": true, "size": 1.2}]}
//
// - All pieces show the same picture, "Garden/g_5_<version>": version 0 is the wild garden, 1 to 3 belong to the events. The
//   picture's size, pivot and shadow are defined in art/gardens.json. The picture is also the object's icon in lists.
// - `x` and `y` are the position of the picture's pivot, relative to the centre of the lawn, in world units: a cell is 1 wide
//   and 0.5 high.
// - `flat` pieces lie on the ground, and characters are drawn over them.
// - "g_0" is the ground itself: "Tiles/g_0_<version>" is drawn on every cell of the lawn. It needs no pieces, but may have some.
#pragma once

#include "runtime/base/Json.h"

struct GardenPiece {
    float x = 0;
    float y = 0;
    float size = 1;  // scale of the picture
    bool flip = false;
    bool flat = false;
    FIELDS(GardenPiece, x, y, size, flip, flat)
};

struct GardenLook {
    std::string id;
    std::vector<GardenPiece> pieces;
    FIELDS(GardenLook, id, pieces)
};
