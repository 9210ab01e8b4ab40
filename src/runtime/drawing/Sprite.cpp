#include "runtime/drawing/Sprite.h"

#include "runtime/base/Routine.h"
#include "runtime/drawing/SpriteVariants.h"
#include "runtime/scene/Component.h"

Sprite Sprite::Find(std::string_view key) { return Sprite(Atlas::Instance().Find(key)); }

void Sprite::Request(std::string key, std::function<void(Sprite)> then) {
    Routines::DelayInvoke([key = std::move(key), then = std::move(then)] { then(Find(key)); });
}

std::string_view Sprite::Key() const { return picture ? Atlas::Instance().KeyOf(*picture) : std::string_view(); }

Rect Sprite::WorldRect() const {
    if (!picture) return {};
    const float width = picture->WorldWidth(), height = picture->WorldHeight();
    return {-picture->pivotX * width, -picture->pivotY * height, width, height};
}

Sprite Sprite::Grey() const { return picture ? Sprite(&SpriteVariants::Instance().Grey(*picture)) : Sprite(); }
Sprite Sprite::Outline() const { return picture ? Sprite(&SpriteVariants::Instance().Outline(*picture)) : Sprite(); }

void ReadAttribute(AttributeReader& reader, std::string_view text, Sprite& sprite) {
    sprite = Sprite::Find(text);
    if (!sprite && !text.empty()) reader.Fail("there is no picture '" + std::string(text) + "'");
}
