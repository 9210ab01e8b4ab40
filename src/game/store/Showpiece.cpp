#include "game/store/Showpiece.h"

#include <numbers>

#include "runtime/base/Clock.h"

REGISTER(Showpiece)

void Showpiece::OnFrame() {
    time += Clock::FrameSeconds();
    const float wave = std::sin(time / seconds * 2 * std::numbers::pi_v<float>);
    Object().SetLocalAngle(turn * time + rock * wave);
    if (breathe > 0) Object().SetLocalScale(1 + breathe * wave);
}
