#include "game/travel/Awakening.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(Awakening)

void Awakening::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnDoneLoadMap, this); }

// Also removes the clouds if the player left too early, or completed the island with an early version of the game.
void Awakening::HandleMessage(const Message&) {
    const bool hasStory = !DataWrapperInfo::IsAtHome();  // the home island has no final quest: a cloud stays until the player works near it
    if (hasStory && DataWrapperMap::HasMapCompleted(DataWrapperInfo::CurrentMap().id)) ClearClouds();
}

void Awakening::Begin() {
    const RoutineHandle waking = StartRoutine(Wake());
    QueueShowManager::Instance()->ShowFirst("island_wakes", {}, [waking] { return !waking.IsRunning(); });
}

// At first, the camera moves there and the earned rewards still fly to their counters. Then the HUD is hidden.
Routine Awakening::Wake() {
    constexpr double untilChange = 2;
    UIHolder::Instance()->SetTouchBlocked(true);
    calm->SetActive(true);
    co_await Seconds(untilChange);
    ClearClouds();
    spectacle->SetActive(true);
    co_await Until([] { return !CameraController::Instance()->IsShowing(); });
    spectacle->SetActive(false);
    calm->SetActive(false);
    UIHolder::Instance()->SetTouchBlocked(false);
}

void Awakening::ClearClouds() {
    constexpr int wholeIsland = 40;  // in cells, to each side of the island's centre
    CloudManager::Instance()->CheckCloudActive({}, wholeIsland);
}
