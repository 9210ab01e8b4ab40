// Something on the island that the find arrow can point at: a resource, a building, an animal, a plot, a bridge.
#pragma once

#include "runtime/scene/SceneObject.h"

struct ArrowSpot {
    std::string searchId;
    Vector3 arrow;                 // where it stands,
    Vector3 camera;                // where the camera looks,
    Handle<SceneObject> followed;  // and what it keeps to, if anything
};

class Findable {
public:
    virtual ~Findable() = default;
    virtual ArrowSpot GetArrowSpot() const = 0;
};
