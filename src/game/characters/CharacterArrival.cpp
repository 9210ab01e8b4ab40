#include "game/characters/CharacterArrival.h"

#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/DialogController.h"

REGISTER(CharacterArrival)

namespace {
constexpr QenMessageType messagesUntilArrival[] = {QenMessageType::OnDoneLoadMap, QenMessageType::OnLevelUp,
                                                   QenMessageType::OnCompleteQuest, QenMessageType::OnCompleteTutorial};
}

void CharacterArrival::Await() {
    for (const QenMessageType type : messagesUntilArrival) MessageManager::AddSubscriber(type, this);
}

bool CharacterArrival::IsDue() const { return DataWrapperInfo::Level() >= level && DataWrapperQuest::IsQuestCompleted(quest); }

void CharacterArrival::HandleMessage(const Message&) {
    if (!IsDue()) return;
    for (const QenMessageType type : messagesUntilArrival) MessageManager::RemoveSubscriber(type, this);
    QueueShowManager::Instance()->Show(
        "arrival_" + Object().name, [this] { UnlockAndAppear(); }, [this] { return isIntroduced || !IsActive(); });
}

// Unlocks the helper only when they appear: a hidden helper would be given jobs that they cannot do.
void CharacterArrival::UnlockAndAppear() {
    if (RunningTutorial::Any()) return Await();
    DataWrapperCharacter::UnlockCharacter(Get<Character>()->Name());
    DataController::SaveData(true);
    Object().SetActive(true);
    StartRoutine(PlayArrival());
}

Routine CharacterArrival::PlayArrival() {
    constexpr Vector2Int rightOfTheLead{1, -1};
    constexpr float cameraSeconds = 1;
    constexpr double lookSeconds = 1.5;
    const Handle<Character> newcomer = Get<Character>();
    co_await Until([newcomer] { return newcomer->HasArrived(); });
    newcomer->SetPositionOnLoadMap(CharacterController::Instance()->GetCharacter(CharacterName::Peter)->CellPos() + rightOfTheLead);
    CameraController::Instance()->MoveTo(newcomer->Position(), cameraSeconds);
    CameraController::Instance()->Zoom(CameraController::closeUp, cameraSeconds);
    co_await Seconds(cameraSeconds);
    PlayParticleEffect(fxArrive, newcomer->Position());
    AudioManager::PlaySfx(arriveClip);
    newcomer->OnTouch();
    co_await Seconds(lookSeconds);
    DialogController::Instance()->ShowNext(dialogId);
    isIntroduced = true;
}
