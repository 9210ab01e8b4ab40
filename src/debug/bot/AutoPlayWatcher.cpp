#include "debug/bot/AutoPlayWatcher.h"

#include "debug/bot/AutoPlayController.h"
#include "runtime/ui/Text.h"

REGISTER(AutoPlayWatcher)

void AutoPlayWatcher::OnFrame() {
    if (timer > 0) {
        timer -= Clock::FrameSeconds();
        return;
    }
    timer = AutoPlayController::DelayPerClick();
    peak = std::max(peak, *AutoPlayController::timeExecuteTick);
    textTime->SetText(std::to_string(int(*AutoPlayController::timeExecuteTick)) + " ms");
    textTimePeak->SetText(std::to_string(int(peak)) + " ms");
}
