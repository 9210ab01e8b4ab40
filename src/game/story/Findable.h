// Interface of everything on the island that the find arrow can point at: resources, buildings, animals, plots, bridges.
#pragma once

#include "runtime/scene/SceneObject.h"

struct ArrowSpot {
    std::string searchId;
    Vector3 arrow;                 // position of the arrow
    Vector3 camera;                // where the camera looks
    Handle<SceneObject> followed;  // the arrow moves with this object, if there is one
};

class Findable {
public:
    virtual ~Findable() = default;
    virtual ArrowSpot GetArrowSpot() const = 0;
};
