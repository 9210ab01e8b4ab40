#include "game/travel/Awakening.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(Awakening)

void Awakening::OnEnabled() { MessageManager::HearWhileShown(QenMessageType::OnDoneLoadMap, this); }

// Who left in the middle of it, or woke the island with an early version, finds the sky clear, too.
void Awakening::HandleMessage(const Message&) {
    if (DataWrapperMap::HasMapCompleted(DataWrapperInfo::CurrentMap().id)) ClearClouds();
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
    constexpr int clearedRange = 20;  // as far as one sees from there
    const auto island = ConfigWrapperMap::GetMapDataById(DataWrapperInfo::CurrentMap().id);
    const auto lastQuest = island ? ConfigWrapperQuest::GetQuestData(island->finalQuest) : Found<QuestData>();
    if (!lastQuest) return;
    if (const auto building = MapManager::Instance()->GetBuildingById<BuildingObject>(lastQuest->requirement.id))
        CloudManager::Instance()->CheckCloudActive(building->CurrentCellPos(), clearedRange);
}
