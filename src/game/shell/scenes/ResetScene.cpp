#include "game/shell/scenes/ResetScene.h"

#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(ResetScene)

namespace {
constexpr int homeIsland = 1;
}

void ResetScene::OnFirstFrame() {
    if (autoLoad) StartRoutine(GoHome());
}

Routine ResetScene::GoHome() {
    while (Scenes::Find(Constants::SceneName::LOADING)) co_await RealSeconds(0.1);
    OnClick();
}

void ResetScene::OnClick() {
    PlayerPrefController::CurrentMap = homeIsland;
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(homeIsland));
    SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(homeIsland));
}
