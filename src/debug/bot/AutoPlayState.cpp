#include "debug/bot/AutoPlayState.h"

#include "debug/bot/AutoPlayUtils.h"

REGISTER(AutoPlayState)

void AutoPlayState::Activate() {
    AutoPlayUtils::CloseAllPopup();
    TakeOver();
    StartTicking();
}

void AutoPlayState::TakeOver() { Machine().Change(Object()); }

void AutoPlayState::StartTicking() {
    StopRoutine(loop);
    loop = StartRoutine(LoopPlay());
}

void AutoPlayState::Finish() {
    AutoPlayUtils::CloseAllPopup();
    Machine().BecomeIdle();
}

Routine AutoPlayState::LoopPlay() {
    using Stopwatch = std::chrono::steady_clock;  // the game's own clock stands still within a frame
    const float delay = AutoPlayController::DelayPerClick();
    while (true) {
        co_await Seconds(delay);
        TryOrLog(Type().name, [this] {
            const auto start = Stopwatch::now();
            Tick();
            *AutoPlayController::timeExecuteTick = float(std::chrono::floor<std::chrono::milliseconds>(Stopwatch::now() - start).count());
        });
    }
}
