#include "runtime/drawing/Screen.h"

namespace {
struct State {
    Vector2Int size{1280, 720};
};
PerRun<State> state;
}

Vector2Int Screen::Size() { return state->size; }

void Screen::SetSize(Vector2Int pixels) {
    if (std::exchange(state->size, pixels) != pixels) onResized->Invoke();
}
