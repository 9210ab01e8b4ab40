// For designing the scene of a die: draws all positions of its last throw as red balls. Visible only on the device that the setting
// "developerDevice" names.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class DiceRoller;

class DieFlight : public Drawable {
public:
    Rect Bounds() const override;
    void Draw(DrawList& list) const override;
    void OnFirstFrame() override;

private:
    Handle<DiceRoller> die;
    Sprite ball;
    DESCRIBE(DieFlight, Drawable, die, ball)
};
