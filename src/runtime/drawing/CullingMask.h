// Limits the camera on the same object to some layers. The layer of a drawable is the tag of its object or of the nearest parent
// that has one. Without a tag, the sorting layers "Background" and "UI" are layers of their own, and all others are "Default".
#pragma once

#include "runtime/drawing/Drawable.h"

class CullingMask : public Component {
public:
    void SetLayers(std::vector<std::string> names) { layers = std::move(names); }
    bool Shows(const Drawable& drawable) const;

private:
    std::vector<std::string> layers;
    DESCRIBE(CullingMask, Component, layers)
};
