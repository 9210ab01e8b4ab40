// Base of everything that is visible on a canvas: images and texts.
#pragma once

#include "runtime/ui/UIComponent.h"

class Graphic : public UIComponent {
public:
    Color GetTint() const { return color; }
    void SetTint(Color newColor) { color = newColor; }
    // Multiplies the colour. Any shade but white also turns images grey, as on disabled buttons.
    void SetShade(Color newShade) { shade = newShade; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }
    bool CatchesTouches() const override { return catchesTouches; }
    // Computed from the state of the objects, so it also works when nothing is drawn.
    bool IsVisible() const;

protected:
    Color Shown() const { return color * shade; }
    Color Tinted(const DrawPass& pass) const { return Shown() * Color{1, 1, 1, pass.alpha}; }
    bool IsShaded() const { return shade != Color{}; }

    Color color;
    bool catchesTouches = true;

private:
    Color shade;
    DESCRIBE(Graphic, UIComponent, color, catchesTouches)
};
