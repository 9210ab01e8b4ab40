/*
 * Shows a number at once or counts to it, stopping the running animation first so that two do not
 * write at the same time.
 */
#include "game/rewards/HudCounter.h"

void HudCounter::Set(int value) {
    animation.Stop();
    shown = value;
    show(value);
}

Tween HudCounter::CountTo(int target, float delay) {
    animation.Stop();
    const int from = shown;
    // From 10 to 25 takes 1.5 seconds; a negative difference is clamped to 0.
    const float seconds = std::clamp(float(target - from) * 0.1f, 0.0f, 3.0f);
    animation = Tween::Start(&owner, seconds, [this, from, target](float t) {
        // Kept up to date on the way, so that an interrupted count goes on from the number on the
        // screen.
        shown = from + int(float(target - from) * t);
        show(shown);
    });
    animation.Ease(EaseKind::Linear).Delay(delay);
    return animation;
}
