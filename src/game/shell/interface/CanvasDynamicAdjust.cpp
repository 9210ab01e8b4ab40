/*
 * Sets the canvas match, where 0 means width and 1 means height, at creation and after each resize
 * of the screen.
 */
#include "game/shell/interface/CanvasDynamicAdjust.h"

#include "runtime/drawing/Screen.h"
#include "runtime/ui/Canvas.h"

REGISTER(CanvasDynamicAdjust)

void CanvasDynamicAdjust::OnCreated() {
    Adjust();
    Screen::onResized->Add(this, &CanvasDynamicAdjust::Adjust);
}

void CanvasDynamicAdjust::Adjust() {
    constexpr float wide = 16.0f / 9, squarish = 4.0f / 3;
    const float aspect = float(Screen::Size().x) / float(Screen::Size().y);
    // An aspect of 1.6 gives (1.6 - 1.333) / 0.889 = 0.3.
    Get<Canvas>()->SetMatch(aspect > wide ? 1 : std::clamp((aspect - squarish) / (8.0f / 9), 0.0f, 1.0f));
}
