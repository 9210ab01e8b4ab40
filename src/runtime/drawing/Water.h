// The sea around the island: one colour, and small waves that appear and disappear everywhere.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class Water : public Drawable {
public:
    void SetColor(Color newColor) { color = newColor; }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;

private:
    Color color{0.275f, 0.698f, 0.839f, 1};
    Sprite wave;
    Color waveColor{1, 1, 1, 0.9f};
    float waveSeconds = 7;  // until a wave appears again
    DESCRIBE(Water, Drawable, color, wave, waveColor, waveSeconds)
};
