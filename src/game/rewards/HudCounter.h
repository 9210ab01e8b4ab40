// A number in the HUD. It counts up to a new value one second after the player has earned something, when the flying icons arrive.
#pragma once

#include "runtime/base/Tween.h"

class HudCounter {
public:
    using Show = std::function<void(int)>;

    HudCounter(const Referable& owner, Show show) : owner(owner), show(std::move(show)) {}

    int Shown() const { return shown; }
    void Set(int value);
    // Counts up after the delay (seconds), for at most three seconds. Jumps to a smaller value.
    Tween CountTo(int target, float delay = 1);

private:
    const Referable& owner;
    Show show;
    int shown = 0;
    Tween animation;
};
