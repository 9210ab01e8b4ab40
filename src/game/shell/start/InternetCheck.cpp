#include "game/shell/start/InternetCheck.h"

#include "game/online/OnlineConnection.h"
#include "game/online/VyrController.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Http.h"

REGISTER(InternetCheck)

namespace {
constexpr double secondsToAnswer = 5, secondsBetweenQuestions = 1;
}

void InternetCheck::OnClickTryAgain() {
    VyrController::LogFunnelLoading("internet_check", 0);
    popup->SetActive(false);
    circleLoading->SetActive(true);
    OnlineConnection::RestartLocalService();
    StopAllRoutines();
    StartRoutine(Check());
}

// One answer is enough. Without any, keep asking for the full five seconds, since the connection may come back.
Routine InternetCheck::Check() {
    answered = false;
    unansweredPages = 0;
    const double end = Clock::GameSeconds() + secondsToAnswer;
    for (double nextQuestion = 0; !answered && Clock::GameSeconds() < end; co_await NextFrame()) {
        if (unansweredPages > 0 || Clock::GameSeconds() < nextQuestion) continue;
        AskAllPages();
        nextQuestion = Clock::GameSeconds() + secondsBetweenQuestions;
    }
    for (const Http::Id request : std::exchange(requests, {})) Http::Cancel(request);
    if (answered) {
        SceneController::Instance().LoadSceneInstantly("Bootstrap");
        co_return;
    }
    circleLoading->SetActive(false);
    popup->SetActive(true);
}

void InternetCheck::AskAllPages() {
    for (const std::string& address : OnlineConnection::ConnectivityAddresses()) {
        const auto onAnswer = IfAlive(this, [this, address](const HttpAnswer& answer) {
            --unansweredPages;
            if (answered || !answer.IsSuccess()) return;
            answered = true;
            LogInfo("Successfully check internet connection at " + address);
        });
        ++unansweredPages;
        requests.push_back(Http::Send({.url = address, .method = "HEAD", .timeoutSeconds = secondsToAnswer}, onAnswer));
    }
}
