#include "game/shell/start/CutSceneController.h"

#include "game/core/RemoteSettings.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/start/DelayCutScene.h"

REGISTER(CutSceneController)

namespace {
// Set while the intro runs. If the game is closed during the intro, the next start turns the music on.
constexpr FlagPreference startMusicNextTime{"intro_music_owed", false};

void BeginMusic() {
    startMusicNextTime = false;
    AudioManager::SetMusic(true);
}
}

void CutSceneController::OnFirstFrame() {
    VyrController::Instance()->LogFunnelFTUE("start_trailer");
    const bool isDue = PlayerPrefController::CurrentMap == 0 && RemoteSettings::ShouldShowCutScene();
    isValid = !isDue;
    ControlSkipCanvas(isDue);
    if (!isDue) {
        if (startMusicNextTime) BeginMusic();  // without the intro, the music stays off until the player turns it on
        Object().SetActive(false);
        return;
    }
    startMusicNextTime = true;
    FirebaseServiceController::Instance()->TrackCutScene("start");
    Get<StateMachine>()->ChangeToIndex(0);
}

void CutSceneController::CheckBtnActive() {
    if (skipCanvas->IsActive()) btnSkip->SetActive(true);
}

void CutSceneController::SkipCutScene() {
    if (const Handle<SceneObject> step = Get<StateMachine>()->Current()) step->Get<DelayCutScene>()->StopSFX();
    Finish("skip");
    Object().SetActive(false);
}

void CutSceneController::Finish(const std::string& action) {
    if (isValid) return;
    isValid = true;
    FirebaseServiceController::Instance()->TrackCutScene(action);
    BeginMusic();
    ControlSkipCanvas(false);
    Get<StateMachine>()->Exit();
}
