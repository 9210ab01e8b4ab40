#include "game/shell/sprites/SpriteLoader.h"

#include "runtime/drawing/SpriteRenderer.h"

REGISTER(SpriteLoader)

void SpriteLoader::OnFirstFrame() {
    Sprite::Request(sprite, [shown = Get<SpriteRenderer>(), tint = color](Sprite loaded) {
        if (!shown) return;
        shown->SetSprite(loaded);
        shown->SetColor(tint);
    });
}
