#include "game/store/PictureAnimation.h"

#include <numbers>

#include "runtime/base/Clock.h"

REGISTER(PictureAnimation)

void PictureAnimation::OnFrame() {
    time += Clock::FrameSeconds();
    const float wave = std::sin(time / seconds * 2 * std::numbers::pi_v<float>);
    Object().SetLocalAngle(turn * time + rock * wave);
    if (breathe > 0) Object().SetLocalScale(1 + breathe * wave);
}
