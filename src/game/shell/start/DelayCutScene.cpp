#include "game/shell/start/DelayCutScene.h"

#include "game/shell/sounds/AudioManager.h"
#include "game/shell/start/CutSceneController.h"

REGISTER(DelayCutScene)

void DelayCutScene::OnEnabled() {
    StartRoutine(ChangeState());
    cutSceneController = Object().GetInParents<CutSceneController>();
    cutSceneController->CheckBtnActive();
    if (!SoundPlayer) SoundPlayer = &Object().Add<AudioSource>();
    SoundPlayer->SetClip(cutSceneSFX);
    if (AudioManager::SFX()) SoundPlayer->Play();
}

void DelayCutScene::StopSFX() {
    if (SoundPlayer) SoundPlayer->Stop();
}

Routine DelayCutScene::ChangeState() {
    co_await Seconds(delay);
    const bool isLast = Object().ChildIndex() + 1 == int(Object().Parent()->Children().size());
    if (isLast) cutSceneController->Complete();
    else Object().GetInParents<StateMachine>()->Next();
}

void DelayCutScene::OnClickNext() {
    StopAllRoutines();
    Object().GetInParents<StateMachine>()->Next(false);
}
