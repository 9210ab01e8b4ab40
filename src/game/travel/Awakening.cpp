#include "game/travel/Awakening.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(Awakening)

void Awakening::OnEnabled() { MessageManager::HearWhileShown(QenMessageType::OnDoneLoadMap, this); }

// Who left in the middle of it, or woke the island with an early version, finds the sky clear, too.
void Awakening::HandleMessage(const Message&) {
    const bool hasStory = !DataWrapperInfo::IsAtHome();  // home has no final quest: its clouds stay until one works near them
    if (hasStory && DataWrapperMap::HasMapCompleted(DataWrapperInfo::CurrentMap().id)) ClearClouds();
}

void Awakening::Begin() {
    const RoutineHandle waking = StartRoutine(Wake());
    QueueShowManager::Instance()->ShowFirst("island_wakes", {}, [waking] { return !waking.IsRunning(); });
}

// The camera is on its way: what was earned still flies to its counters. Then the screen is free for what changes.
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
    constexpr int wholeIsland = 40;  // from its middle
    CloudManager::Instance()->CheckCloudActive({}, wholeIsland);
}
