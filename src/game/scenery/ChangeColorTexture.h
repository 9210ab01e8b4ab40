// Scenery that changes from night colours to its own in four steps. Scenes wire `ChangeTexture` to the events that light it.
#pragma once

#include "runtime/scene/Component.h"

class ChangeColorTexture : public Component {
public:
    // From 0 (night) to 3 (the sprite's own colours). Other values are ignored.
    void ChangeTexture(int indexColor);
    // Expects "#5C7895". The result is always opaque.
    static Color HexToColor(std::string_view hex);

private:
    Handle<SceneObject> textureHolder;
    DESCRIBE(ChangeColorTexture, Component, textureHolder, ChangeTexture)
};
