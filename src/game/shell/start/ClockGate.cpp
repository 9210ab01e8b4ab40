#include "game/shell/start/ClockGate.h"

#include "game/save/GameUtils.h"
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

void ClockGate::ShowPopupReconnect() {
    hasFailed = true;
    ShowNotice(State::NoNetwork);
}

void ClockGate::ShowUnexpectedError(std::string error) {
    ShowPopupReconnect();
    circleLoading->SetActive(false);
    sign->SetSprite("UI/signs/warning");
    textTitle->SetKey("Unexpected Error");
    textError->SetText(error);
}

void ClockGate::ShowState() {
    if (hasFailed) return;
    const State state = TimeManager::Instance().GetState();
    circleLoading->SetActive(state == State::Waiting || state == State::NoNetwork);
    ShowNotice(state);
}

void ClockGate::ShowNotice(State state) {
    popupReconnect->SetActive(state == State::NoNetwork || state == State::UpdateForced);
    buttonRetry->SetActive(state == State::NoNetwork);
    buttonUpdate->SetActive(state == State::UpdateForced);
    sign->SetSprite(state == State::UpdateForced ? "UI/signs/warning" : "UI/signs/offline");
    if (state == State::NoNetwork) {
        textTitle->SetKey("Connection Error");
        textError->SetKey("Connection Detail");
    } else if (state == State::UpdateForced) {
        const UpdateInfo& update = TimeManager::Instance().Update();
        textTitle->SetText(GameUtils::GetTranslateText("New version: ") + update.version);
        textError->SetText(GameUtils::GetTranslateText(update.message));
    }
}
