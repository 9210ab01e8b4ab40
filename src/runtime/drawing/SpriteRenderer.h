// Shows a sprite in the world: a tree, a house, a cloud, a shadow.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"
#include "runtime/scene/Visual.h"

// Grey objects cannot be used, outlined ones are selected. The strength of the look, from 0 to 1, can be animated.
enum class Look { Plain, Grey, Outlined };
ENUM_NAMES(Look, Plain, Grey, Outlined)

class SpriteRenderer : public Drawable, public Visual {
public:
    Sprite GetSprite() const { return sprite; }
    void SetSprite(Sprite newSprite) { sprite = newSprite; }
    void SetSprite(std::string_view key) override;
    Color GetColor() const override { return color; }
    void SetColor(Color newColor) override { color = newColor; }
    bool IsFlipped() const { return flipX; }
    void SetFlipped(bool flipped) { flipX = flipped; }
    void SetLook(Look newLook, float strength = 1) { look = newLook, lookStrength = strength; }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

private:
    Rect RectOf(const AtlasSprite& picture) const;

    Sprite sprite;
    Color color;
    bool flipX = false;
    Vector2 size;  // in world units; 0 = the size of the sprite
    Look look = Look::Plain;
    float lookStrength = 1;
    Color outlineColor{1, 1, 1, 1};
    DESCRIBE(SpriteRenderer, Drawable, sprite, color, flipX, size, look, lookStrength, outlineColor)
};
