// Gives a pile or a cart the look of the island that it stands on: snow on one, coral on another.
#pragma once

#include "runtime/drawing/SpriteRenderer.h"

class SpriteAtlasLoader : public Component {
public:
    // The picture of that name in the island's sheet, with this ending: "minerals_3.png[r_21__]". None if it has no such one.
    static Sprite FindThemed(Sprite picture, std::string_view ending = {});

    void OnEnabled() override;

private:
    Handle<SpriteRenderer> spriteRenderer;
    DESCRIBE(SpriteAtlasLoader, Component, spriteRenderer)
};
