#include "runtime/drawing/Screen.h"

namespace {
struct ScreenState {
    Vector2Int size{1280, 720};
};
PerRun<ScreenState> screen;
}

Vector2Int Screen::Size() { return screen->size; }

void Screen::SetSize(Vector2Int pixels) {
    if (std::exchange(screen->size, pixels) != pixels) onResized->Invoke();
}
