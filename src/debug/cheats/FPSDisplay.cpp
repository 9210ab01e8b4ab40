#include "debug/cheats/FPSDisplay.h"

#include "runtime/base/Clock.h"

REGISTER(FPSDisplay)

void FPSDisplay::OnFrame() {
    if (Clock::RealFrameSeconds() <= 0) return;
    const bool standsStill = Clock::TimeScale() == 0;
    timeleft -= standsStill ? Clock::RealFrameSeconds() : Clock::FrameSeconds();
    accum += 1 / Clock::RealFrameSeconds();
    ++frames;
    if (timeleft > 0) return;
    ShowReading(int(std::lrint(accum / float(frames))));
    accum = 0;
    frames = 0;
    timeleft = updateInterval;
}

void FPSDisplay::ShowReading(int framesPerSecond) {
    constexpr Color red{1, 0, 0, 1}, yellow{1, 235 / 255.0f, 4 / 255.0f, 1}, green{0, 1, 0, 1};
    txtFPS->SetText(sb.assign(std::to_string(framesPerSecond)).append(" FPS"));
    txtFPS->SetTint(framesPerSecond < 10 ? red : framesPerSecond < 30 ? yellow : green);
}
