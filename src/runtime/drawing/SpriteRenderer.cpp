#include "runtime/drawing/SpriteRenderer.h"

#include "runtime/base/Log.h"

REGISTER(SpriteRenderer)

void SpriteRenderer::SetSprite(std::string_view key) {
    sprite = Sprite::Find(key);
    if (!sprite && !key.empty()) LogWarning("[SpriteRenderer] " + Object().name + ": there is no picture '" + std::string(key) + "'");
}

// In local coordinates. Mirrored sprites have a negative width.
Rect SpriteRenderer::RectOf(const AtlasSprite& picture) const {
    const Vector2 scale = size.x > 0 ? Vector2{size.x / sprite->WorldWidth(), size.y / sprite->WorldHeight()} : Vector2{1, 1};
    const Vector2 whole = Vector2{picture.WorldWidth(), picture.WorldHeight()} * scale;
    Rect rect{-picture.pivotX * whole.x, -picture.pivotY * whole.y, whole.x, whole.y};
    if (flipX) rect.x = -rect.x, rect.width = -rect.width;
    return rect;
}

Rect SpriteRenderer::Bounds() const {
    if (!sprite) return {};
    const WorldPose& pose = Object().World();
    const Rect own = RectOf(*sprite);
    const Vector3 center = pose.Apply(Vector3(own.Center()));
    const float width = std::abs(pose.xx * own.width) + std::abs(pose.yx * own.height);
    const float height = std::abs(pose.xy * own.width) + std::abs(pose.yy * own.height);
    return {center.x - width / 2, center.y - height / 2, width, height};
}

void SpriteRenderer::Draw(DrawList& list) const {
    if (!sprite || color.a <= 0) return;
    const WorldPose& pose = Object().World();
    const Color strong = color * Color{1, 1, 1, lookStrength};
    if (look == Look::Outlined && lookStrength > 0) {
        const Sprite rim = sprite.Outline();
        list.AddSprite(*rim, pose, RectOf(*rim), strong * outlineColor);
    }
    if (look != Look::Grey || lookStrength < 1) list.AddSprite(*sprite, pose, RectOf(*sprite), color);
    if (look == Look::Grey && lookStrength > 0) list.AddSprite(*sprite.Grey(), pose, RectOf(*sprite), strong);
}
