#include "game/shell/start/ClockGate.h"

#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/app/Application.h"
#include "runtime/app/Desktop.h"

REGISTER(ClockGate)

namespace {
std::string ActiveScene() { return Scenes::Active()->name; }
}

void ClockGate::OnFirstFrame() {
    TimeManager& clock = TimeManager::Instance();
    clock.activeSceneName = ActiveScene;
    clock.onLongAbsence.Add(&SceneController::Instance(), &SceneController::ReloadHome);
    clock.onStateChanged.Add(this, &ClockGate::ShowState);
    clock.Start();
    ShowState();
}

bool ClockGate::IsValid() { return !hasFailed && TimeManager::Instance().IsValid(); }

void ClockGate::Reconnect() {
    hasFailed = false;
    ShowState();
    TimeManager::Instance().Reconnect();
}

void ClockGate::OnClickUpdate() {
    if (!*GameUtils::isTester) Desktop::OpenPage(Application::Setting("storePage") + Application::Setting("package"));
}

void ClockGate::ShowUnexpectedError(std::string error) {
    hasFailed = true;
    popupReconnect->SetActive(true);
    circleLoading->SetActive(false);
    buttonRetry->SetActive(true);
    buttonUpdate->SetActive(false);
    sign->SetSprite("UI/signs/warning");
    textTitle->SetKey("Unexpected Error");
    textError->SetText(error);
}

void ClockGate::ShowState() {
    if (hasFailed) return;
    using State = TimeManager::State;
    const TimeManager& clock = TimeManager::Instance();
    const State state = clock.GetState();
    popupReconnect->SetActive(state == State::NoNetwork || state == State::UpdateForced);
    circleLoading->SetActive(state == State::Waiting || state == State::NoNetwork);
    buttonRetry->SetActive(state == State::NoNetwork);
    buttonUpdate->SetActive(state == State::UpdateForced);
    sign->SetSprite(state == State::UpdateForced ? "UI/signs/warning" : "UI/signs/offline");
    if (state == State::NoNetwork) {
        textTitle->SetKey("Connection Error");
        textError->SetKey("Connection Detail");
    } else if (state == State::UpdateForced) {
        textTitle->SetText(GameUtils::GetTranslateText("New version: ") + clock.Update().version);
        textError->SetText(GameUtils::GetTranslateText(clock.Update().message));
    }
}
