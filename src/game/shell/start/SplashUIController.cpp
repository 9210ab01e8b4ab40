#include "game/shell/start/SplashUIController.h"

#include "game/core/Constants.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(SplashUIController)

Routine SplashUIController::WatchGates() {
    std::vector<Handle<IPLayerValidionChecker>> gates;
    for (const Handle<SceneObject>& object : playerValidationChecker)
        if (const auto gate = object->Get<IPLayerValidionChecker>()) gates.push_back(gate);
    while (!gates.empty()) {
        while (!gates.empty() && gates.back()->IsValid()) gates.pop_back();
        co_await NextFrame();
    }
    SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(1));
}
