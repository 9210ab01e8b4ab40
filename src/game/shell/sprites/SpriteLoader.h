// Gives a thing in the world a picture that need not be there when its template is read, such as one of a fetched island.
#pragma once

#include "runtime/scene/Component.h"

class SpriteLoader : public Component {
public:
    void OnFirstFrame() override;

private:
    std::string sprite;  // its key
    Color color;
    DESCRIBE(SpriteLoader, Component, sprite, color)
};
