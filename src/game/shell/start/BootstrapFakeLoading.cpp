#include "game/shell/start/BootstrapFakeLoading.h"

#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/NotificationManager.h"
#include "game/online/VyrController.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Clock.h"

REGISTER(BootstrapFakeLoading)

void BootstrapFakeLoading::OnFirstFrame() {
    VyrController::LogFunnelLoading("bootstrap_start", 1);
    FirebaseServiceController::Instance()->Start(
        [] { SceneController::Instance().LoadScene(std::string(Constants::SceneName::SPLASH), false, true); });
    VyrController::Instance()->Start();
    NotificationManager::Start();
    StartRoutine(FillBar());
}

Routine BootstrapFakeLoading::FillBar() {
    constexpr float partPerSecond = 0.02f;
    for (float part = 0; part < 1; co_await NextFrame()) {
        part = std::min(part + Clock::FrameSeconds() * partPerSecond, 1.0f);
        loadingText->SetText(std::to_string(int(part * 100)) + "%");
        slider->SetValue(part);
    }
}
