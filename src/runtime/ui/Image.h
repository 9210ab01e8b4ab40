// An image of the UI: drawn as it is, stretched with borders that keep their size, or partly filled.
#pragma once

#include "runtime/drawing/Sprite.h"
#include "runtime/scene/Visual.h"
#include "runtime/ui/Graphic.h"

class Image : public Graphic, public Visual {
public:
    Sprite GetSprite() const { return sprite; }
    void SetSprite(Sprite newSprite) { sprite = newSprite; }
    void SetSprite(std::string_view key) override { sprite = Sprite::Find(key); }
    Color GetColor() const override { return color; }
    void SetColor(Color newColor) override { color = newColor; }
    void SetFillAmount(float amount) { fillAmount = std::clamp(amount, 0.0f, 1.0f); }
    void SetGrey(bool on) { grey = on; }
    // Sets the object's size to the size of the sprite.
    void SetNativeSize();

    Vector2 PreferredSize() const override { return sprite.Size(); }
    void Draw(DrawPass& pass) const override;

private:
    Rect Box() const;

    Sprite sprite;
    bool sliced = false;
    bool filled = false;
    FillMethod fillMethod = FillMethod::Horizontal;
    float fillAmount = 1;
    float borderScale = 1;
    bool keepAspect = false;
    bool grey = false;
    bool flipX = false;
    DESCRIBE(Image, Graphic, sprite, sliced, filled, fillMethod, fillAmount, borderScale, keepAspect, grey, flipX, SetNativeSize)
};
