// Replaces the sprite of a pile or cart with the version for the current island, such as one with snow or coral.
#pragma once

#include "runtime/drawing/SpriteRenderer.h"

class SpriteAtlasLoader : public Component {
public:
    // Finds the sprite of the same name, plus `ending`, in the island's sprite sheet: "minerals_3.png[r_21__]". Empty if there is none.
    static Sprite FindThemed(Sprite picture, std::string_view ending = {});

    void OnEnabled() override;

private:
    Handle<SpriteRenderer> spriteRenderer;
    DESCRIBE(SpriteAtlasLoader, Component, spriteRenderer)
};
