#include "game/farm/FarmObject.h"

#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/Countdown.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(FarmObject)

void FarmObject::Init(Vector2Int cell) {
    GridObject::Init(cell);
    DeactivateMineralsInArea(area.AllPositionsWithin());
}

void FarmObject::CenterOnArea() {
    middle->SetLocalPosition((GridBuildSystem::CellToWorld(area.size - Vector2Int{1, 1}) - GridBuildSystem::CellToWorld({})) * 0.5f);
}

void FarmObject::SubscribeObstacle() {
    IsometricPathFinding::Instance()->SubscribeObstacle(GridBuildSystem::GetCenterCells(area.AllPositionsWithin()), Object());
}

void FarmObject::UnsubscribeObstacle() {
    IsometricPathFinding::Instance()->UnsubscribeObstacle(GridBuildSystem::GetCenterCells(area.AllPositionsWithin()), Object());
}

void FarmObject::SetOverlay(bool on) {
    constexpr int aboveAll = 21;
    for (const Handle<SpriteRenderer>& picture : avatarHolder->GetAllInChildren<SpriteRenderer>(true)) {
        if (picture->Layer() == SortingLayer::UI) continue;
        picture->SetLayer(on ? SortingLayer::Foreground : SortingLayer::Midground);
        picture->SetOrder((on ? aboveAll : 0) - (picture == ground));
    }
}

std::int64_t FarmObject::SecondsLeft(std::int64_t& since, int minutes) {
    return std::max<std::int64_t>(0, TimeManager::ClampToNow(since) + std::int64_t(minutes) * 60 - TimeManager::UnixTimeNow());
}

bool FarmObject::PayToFinish(std::int64_t secondsLeft, const std::string& purpose, std::string_view kind) {
    if (!Countdown::PayToFinish(secondsLeft, purpose)) return false;
    if (Countdown::PriceOf(secondsLeft) > 0) MessageManager::SendMessage({QenMessageType::OnFinishTime, kind});
    return true;
}

bool FarmObject::HasRoomInStorehouse(std::string_view id) {
    return !DataWrapperItem::UsesInventorySpace(id) || DataWrapperItem::InventoryCount() < DataWrapperInfo::MaxInventory();
}

void FarmObject::ShowForAWhile(SceneObject& panel, double seconds) {
    if (panel.IsActiveSelf()) return;
    panel.SetActive(true);
    StopRoutine(hidePanel);
    hidePanel = DelayInvoke([&panel] { panel.SetActive(false); }, seconds);
}
