// A number on the HUD that counts up to its new value a second after something was earned, so that the eye can follow
// the icons that fly there. It remembers what it shows.
#pragma once

#include "runtime/base/Tween.h"

class HudCounter {
public:
    using Show = std::function<void(int)>;

    HudCounter(const Referable& owner, Show show) : owner(owner), show(std::move(show)) {}

    int Shown() const { return shown; }
    void Set(int value);
    // After the delay, in at most three seconds; down to a smaller value it jumps.
    Tween CountTo(int target, float delay = 1);

private:
    const Referable& owner;
    Show show;
    int shown = 0;
    Tween animation;
};
