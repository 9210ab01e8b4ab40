// What can be seen on a canvas: images and texts.
#pragma once

#include "runtime/ui/InterfacePart.h"

class Graphic : public InterfacePart {
public:
    Color GetTint() const { return color; }
    void SetTint(Color newColor) { color = newColor; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }
    bool CatchesTouches() const override { return catchesTouches; }
    // Known from the objects alone, also where nothing is drawn.
    bool IsVisible() const;

protected:
    Color Tinted(const DrawPass& pass) const { return {color.r, color.g, color.b, color.a * pass.alpha}; }

    Color color;
    bool catchesTouches = true;
    DESCRIBE(Graphic, InterfacePart, color, catchesTouches)
};
