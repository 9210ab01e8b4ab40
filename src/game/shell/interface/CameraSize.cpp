/*
 * Picks one of two heights from height divided by width: 1024 x 768 gives 0.75 and 390, 1920 x
 * 1080 gives 0.5625 and 290.
 */
#include "game/shell/interface/CameraSize.h"

#include "runtime/drawing/Screen.h"

REGISTER(CameraSize)

void CameraSize::OnEnabled() {
    constexpr float squarish = 0.6f, highest = 390, lowest = 290;
    const float shape = float(Screen::Size().y) / float(Screen::Size().x);
    RectTransform rect = Bg->GetRect();
    rect.size = {0, shape >= squarish ? highest : lowest};  // width 0: stretched by its anchors
    Bg->SetRect(rect);
}
