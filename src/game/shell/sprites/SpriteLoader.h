// Sets the sprite of a SpriteRenderer on the first frame. For sprites that may not exist yet when the template is read, such as
// those of a downloaded island.
#pragma once

#include "runtime/scene/Component.h"

class SpriteLoader : public Component {
public:
    void OnFirstFrame() override;

private:
    std::string sprite;  // key of the sprite
    Color color;
    DESCRIBE(SpriteLoader, Component, sprite, color)
};
