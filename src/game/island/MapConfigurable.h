// Interface of objects that all share one template, such as bridges. `Fill` sets the data of each from the map, after its creation.
#pragma once

#include "runtime/tiles/TiledMap.h"

class MapConfigurable {
public:
    virtual ~MapConfigurable() = default;
    virtual void Fill(const TiledMap::Object& drawn) = 0;
};
