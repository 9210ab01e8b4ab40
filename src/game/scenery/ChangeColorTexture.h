// A piece of scenery that comes out of the night in four steps. Scenes wire `ChangeTexture` to what lights it.
#pragma once

#include "runtime/scene/Component.h"

class ChangeColorTexture : public Component {
public:
    // From 0, the dark of night, to 3, its own colours.
    void ChangeTexture(int indexColor);
    // "#5C7895"; always opaque.
    static Color HexToColor(std::string_view hex);

private:
    Handle<SceneObject> textureHolder;
    DESCRIBE(ChangeColorTexture, Component, textureHolder, ChangeTexture)
};
