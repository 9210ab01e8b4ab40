#include "game/shell/start/InternetCheck.h"

#include "game/online/OnlineConnection.h"
#include "game/online/VyrController.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Http.h"

REGISTER(InternetCheck)

namespace {
constexpr double secondsToAnswer = 5;
}

void InternetCheck::OnClickTryAgain() {
    VyrController::LogFunnelLoading("internet_check", 0);
    popup->SetActive(false);
    circleLoading->SetActive(true);
    OnlineConnection::Revive();
    StopAllRoutines();
    StartRoutine(Check());
}

// One answer is enough. Without any, the player waits the full time: a connection may come back meanwhile.
Routine InternetCheck::Check() {
    AskAllPages();
    const double end = Clock::GameSeconds() + secondsToAnswer;
    while (!answered && Clock::GameSeconds() < end) co_await NextFrame();
    for (const Http::Id request : std::exchange(requests, {})) Http::Cancel(request);
    if (answered) {
        SceneController::Instance().LoadSceneInstantly("Bootstrap");
        co_return;
    }
    circleLoading->SetActive(false);
    popup->SetActive(true);
}

void InternetCheck::AskAllPages() {
    answered = false;
    for (const std::string& address : OnlineConnection::ConnectivityAddresses()) {
        const auto hear = [self = Handle(this), address](const HttpAnswer& answer) {
            if (!self || self->answered || !answer.IsSuccess()) return;
            self->answered = true;
            LogInfo("Successfully check internet connection at " + address);
        };
        requests.push_back(Http::Send({.url = address, .method = "HEAD", .timeoutSeconds = secondsToAnswer}, hear));
    }
}
