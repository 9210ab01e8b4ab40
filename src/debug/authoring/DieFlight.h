// For whoever lays out the stage of a die: all places of its last throw, as red balls. Only the device that the setting
// "developerDevice" names shows them.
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
