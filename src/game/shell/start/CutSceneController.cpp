#include "game/shell/start/CutSceneController.h"

#include "game/core/RemoteSettings.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(CutSceneController)

void CutSceneController::OnFirstFrame() {
    VyrController::Instance()->LogFunnelFTUE("start_trailer");
    const bool isDue = PlayerPrefController::CurrentMap == 0 && RemoteSettings::ShouldShowCutScene();
    isValid = !isDue;
    skipCanvas->SetActive(isDue);
    if (isDue) FirebaseServiceController::Instance()->TrackCutScene("start");
    else Object().SetActive(false);
}

void CutSceneController::Finish(const std::string& action) {
    if (isValid) return;
    isValid = true;
    FirebaseServiceController::Instance()->TrackCutScene(action);
    AudioManager::SetMusic(true);
    skipCanvas->SetActive(false);
    Get<StateMachine>()->Exit();
}
