// Gives a tree or a stone the look of the island that it stands on: snow on one, ash on another.
#pragma once

#include "runtime/drawing/SpriteRenderer.h"

class SpriteAtlasLoader : public Component {
public:
    void OnEnabled() override;

private:
    Handle<SpriteRenderer> spriteRenderer;
    DESCRIBE(SpriteAtlasLoader, Component, spriteRenderer)
};
