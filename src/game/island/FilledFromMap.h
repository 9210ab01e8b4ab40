// Things of which all are made from one template, such as bridges: the map tells each what it is, as soon as it stands.
#pragma once

#include "runtime/tiles/TiledMap.h"

class FilledFromMap {
public:
    virtual ~FilledFromMap() = default;
    virtual void Fill(const TiledMap::Object& drawn) = 0;
};
