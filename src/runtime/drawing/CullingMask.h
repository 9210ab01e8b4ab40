// Beside a camera: it draws only these layers. What is drawn lies in the layer that the nearest tag at or above its
// object names. Without a tag, the sorting layers "Background" and "UI" are layers of their own, and the rest is "Default".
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
