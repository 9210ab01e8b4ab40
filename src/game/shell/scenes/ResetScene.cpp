/*
 * Makes the home island the current map, loads its data and then requests its scene, on a tap or
 * by itself.
 */
#include "game/shell/scenes/ResetScene.h"

#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(ResetScene)

void ResetScene::OnFirstFrame() {
    if (autoLoad) StartRoutine(GoHome());
}

// Looks every 0.1 seconds until no loading scene is found, then takes the same path as a tap.
Routine ResetScene::GoHome() {
    while (Scenes::Find(Constants::SceneName::LOADING)) co_await RealSeconds(0.1);
    OnClick();
}

void ResetScene::OnClick() {
    PlayerPrefController::CurrentMap = Constants::HOME_ISLAND;
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(Constants::HOME_ISLAND));
    SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(Constants::HOME_ISLAND));
}
