// What can be seen on a canvas: images and texts.
#pragma once

#include "runtime/ui/InterfacePart.h"

class Graphic : public InterfacePart {
public:
    Color GetTint() const { return color; }
    void SetTint(Color newColor) { color = newColor; }
    // Lies over its colour, and greys pictures unless it is white: what cannot be used.
    void SetShade(Color newShade) { shade = newShade; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }
    bool CatchesTouches() const override { return catchesTouches; }
    // Known from the objects alone, also where nothing is drawn.
    bool IsVisible() const;

protected:
    Color Shown() const { return color * shade; }
    Color Tinted(const DrawPass& pass) const { return Shown() * Color{1, 1, 1, pass.alpha}; }
    bool IsShaded() const { return shade != Color{}; }

    Color color;
    bool catchesTouches = true;

private:
    Color shade;
    DESCRIBE(Graphic, InterfacePart, color, catchesTouches)
};
