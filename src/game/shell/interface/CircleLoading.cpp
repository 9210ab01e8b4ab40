/*
 * Turns the object by an angle proportional to the frame time, so a full turn takes 2.4 seconds at
 * any frame rate.
 */
#include "game/shell/interface/CircleLoading.h"

#include "runtime/base/Clock.h"

REGISTER(CircleLoading)

void CircleLoading::OnFrame() {
    constexpr float degreesPerSecond = 150;
    Object().SetLocalAngle(Object().LocalAngle() - Clock::FrameSeconds() * degreesPerSecond);
}
