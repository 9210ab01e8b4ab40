#include "game/objects/moving/MoveableObject.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/objects/moving/ArrowMoveObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Tweens.h"

REGISTER(MoveableObject)

namespace {
constexpr std::string_view arrowCall = "ActivateArrow", liftCall = "OnStartMoving";
constexpr double halfOfHold = 0.5;  // seconds

Camera& IslandCamera() { return *CameraController::Instance()->ActiveCamera(); }
Vector2 MiddleOfScreen() { return {float(Screen::Size().x / 2), float(Screen::Size().y / 2)}; }
bool IsIslandKeptStill() { return TouchInputHelper::Instance()->IsBlocked(); }

void ScrollAtScreenEdge() {
    constexpr float edge = 100;  // pixels
    const Vector2 half = MiddleOfScreen(), fromMiddle = Pointer::Position() - half;
    if (half.x - std::abs(fromMiddle.x) < edge || half.y - std::abs(fromMiddle.y) < edge)
        CameraController::Instance()->MoveByDirection(fromMiddle);
}
}

Handle<MoveableObject> MoveableObject::StartPlacing(std::string_view id, SceneObject& parent, Placing placing) {
    const Vector2Int middle = placing.near.value_or(GridBuildSystem::ScreenToCell(MiddleOfScreen()));
    const Handle<MoveableObject> made = PlaceObject(id, GridBuildSystem::CellToWorld(middle), parent)->Get<MoveableObject>();
    made->MoveToCell(made->FreeCellNear(middle, made->buildOnAllZone || placing.near));
    made->OnStartBuilding();
    CameraController::Instance()->MoveTo(made->WorldPos() + Vector3{0, placing.lookAbove}, 1);
    return made;
}

// Prefers cells without clouds nearby, which would hide the object. `alsoNearClouds` is for bombs, which are used there, and for plots,
// which are placed next to each other.
Vector2Int MoveableObject::FreeCellNear(Vector2Int middle, bool alsoNearClouds) const {
    constexpr int range = 15;
    const GridBound around{middle - Vector2Int{range, range}, {2 * range + 1, 2 * range + 1}};
    const auto cells = IsometricPathFinding::SortBoundByCenterDistance(around.AllPositionsWithin(), middle);
    const auto isFree = [this](Vector2Int cell) {
        return GridBuildSystem::Instance()->CanTakeArea({cell, area.size}) && IsAllowedAt(cell);
    };
    const auto isFreeAndSeen = [&](Vector2Int cell) {
        return isFree(cell) && (alsoNearClouds || CloudManager::Instance()->IsClearAround({cell, area.size}));
    };
    auto found = std::ranges::find_if(cells, isFreeAndSeen);
    if (found == cells.end()) found = std::ranges::find_if(cells, isFree);
    return found == cells.end() ? middle : *found;
}

bool MoveableObject::IsAllowedAt(Vector2Int cell) const {
    const MapManager& island = *MapManager::Instance();
    return island.IsZoneUnlock(cell) && (buildOnAllZone || island.IsZoneBuildable(cell));
}

bool MoveableObject::IsCurrent() const { return BuildingManager::Instance()->CurrentObject().Peek() == this; }

void MoveableObject::MoveToCell(Vector2Int cell) {
    area.position = cell;
    Object().SetPosition(WorldPos());
}

void MoveableObject::MoveToWorld(Vector3 point) { MoveToCell(GridBuildSystem::WorldToCell(point)); }
void MoveableObject::MoveToScreen(Vector2 point) { MoveToWorld(IslandCamera().ScreenToWorld(point)); }

void MoveableObject::PickUp() {
    UnsubscribeObstacle();
    UnsubscribeOccupiedTiles();
}

void MoveableObject::PutDown() {
    SubscribeObstacle();
    SubscribeOccupiedTiles();
}

// --- Touch ---

// A lifted object is drawn above its neighbours, so it also gets the touch first.
void MoveableObject::OnPointerDown() {
    const Handle<MoveableObject> lifted = BuildingManager::Instance()->CurrentObject();
    Routines::SceneHolder().StartRoutine(FollowFinger(lifted && lifted->IsUnderPointer() ? lifted : this));
}

bool MoveableObject::IsUnderPointer() const {
    return std::ranges::any_of(TouchInputHelper::GetAllRaycastHit(), [this](const auto& hit) { return hit->Object().IsBelow(Object()); });
}

Routine MoveableObject::FollowFinger(Handle<MoveableObject> touched) {
    touched->OnTouchStart();
    while (touched) {
        touched->OnTouchDrag();
        if (!Pointer::IsDown()) co_return touched->OnTouchEnd();
        co_await NextFrame();
    }
}

void MoveableObject::OnTouchStart() {
    touchUI = !TouchInputHelper::GetRaycastUIHit().empty() || (IsIslandKeptStill() && !IsCurrent());
    if (touchUI) return;
    mouseOffset = Pointer::Position() - IslandCamera().WorldToScreen(WorldPos());
    if (!IsCurrent() && BuildingManager::Instance()->State() != BuildState::Building)
        InvokeUnique(arrowCall, halfOfHold, [this] { ActivateArrow(); });
}

void MoveableObject::ActivateArrow() {
    constexpr float from = 1, to = 2.5f, seconds = 0.25f;
    MoveObjectUI::CancelMove();
    MessageManager::SendMessage({QenMessageType::OnStartHoldingBuilding, Handle(&Object())});
    ArrowMoveObject& arrow = *ArrowMoveObject::Instance();
    const Vector3 held = HeldPoint();
    arrow.Show(held + Vector3{0, from});
    MoveTo(arrow.Object(), Axis::Y, held.y + to, seconds).Ease(EaseKind::Linear);
    InvokeUnique(liftCall, halfOfHold, [this] {
        SetArrowInactive();
        OnStartMoving();
    });
}

void MoveableObject::SetArrowInactive() { ArrowMoveObject::Instance()->Hide(); }

void MoveableObject::OnTouchDrag() {
    if (touchUI) return;
    if (!IsCurrent()) {
        if (HasFingerStrayed() || IsIslandKeptStill()) CheckCancelHoldFingerAction();
        return;
    }
    FollowPointer();
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object(), "it is dragged");
    ScrollAtScreenEdge();
}

// Measures the movement on the screen: the world position under the pointer does not change while the player scrolls the island.
bool MoveableObject::HasFingerStrayed() const {
    constexpr float farthest = 0.2f;
    return (IslandCamera().ScreenToWorld(Pointer::Position()) - IslandCamera().ScreenToWorld(Pointer::PressPosition())).Length() > farthest;
}

void MoveableObject::FollowPointer() {
    Object().SetPosition(Vector3(IslandCamera().ScreenToWorld(Pointer::Position() - mouseOffset).XY(), Object().Position().z));
    const Vector2Int prevPosition = std::exchange(area.position, GridBuildSystem::WorldToCell(Object().Position()));
    if (prevPosition != area.position) DrawPreview();
}

void MoveableObject::OnTouchEnd() {
    if (touchUI) return;
    TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
    if (IsCurrent()) MoveToCell(area.position);
    CheckCancelHoldFingerAction();
}

void MoveableObject::CheckCancelHoldFingerAction() {
    CancelInvoke(arrowCall);
    if (!IsPending(liftCall)) return;
    CancelInvoke(liftCall);
    BuildingManager::Instance()->StopMoving();
    SetArrowInactive();
    OnStopMoving();
}

// --- Moving and placing ---

void MoveableObject::OnStartMoving() {
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.Show();
    bar.SubscribeYesCallBack([self = Handle(this)] {
        self->UpdatePosition();
        self->originPos = self->area.position;
        self->OnStopMoving();
    });
    bar.SubscribeNoCallBack(IfAlive(this, [this] { OnStopMoving(); }));
    GridBuildSystem::Instance()->ClearArea();
    BuildingManager::Instance()->OnEnterMovingState(*this);
    LiftTo(offsetYMoving).OnEnd([this] {
        SetOverlay(true);
        DrawPreview();
    });
    PickUp();
}

void MoveableObject::OnStopMoving() {
    LiftTo(0);
    MessageManager::SendMessage({QenMessageType::OnExitMovingState, Handle(this)});
    MoveToCell(originPos);
    PutDown();
    SetOverlay(false);
}

void MoveableObject::OnStartBuilding() {
    MoveObjectUI::CancelMove();
    SetOverlay(true);
    avatarHolder->SetLocalPosition({0, offsetYMoving});
    BuildingManager::Instance()->OnEnterBuildingState(*this);
    MoveObjectUI& bar = *MoveObjectUI::Instance();
    bar.Show();
    DrawPreview();
    bar.SubscribeYesCallBack([self = Handle(this)] {
        self->CreateGridObject();
        self->originPos = self->area.position;
        self->OnStopBuilding();
    });
    bar.SubscribeNoCallBack([object = Handle(&Object())] { Destroy(object); });
}

void MoveableObject::OnStopBuilding() {
    BuildingManager::Instance()->StopMoving();
    LiftTo(0);
    SetOverlay(false);
    PutDown();
}

Tween& MoveableObject::LiftTo(float height) {
    constexpr float seconds = 0.35f;
    lift.Stop();
    return lift = MoveLocalTo(*avatarHolder, Axis::Y, height, seconds);
}

void MoveableObject::SetOverlay(bool on) {
    constexpr int aboveAll = 20;
    const Handle<SortingGroup> group = Object().GetInChildren<SortingGroup>();
    if (!group) return;
    if (on && !restingLayer) restingLayer = group->Layer();
    if (restingLayer) group->SetLayer(on ? SortingLayer::Foreground : *restingLayer);  // the layer of the clouds
    group->SetOrder(on ? aboveAll : 0);
}

void MoveableObject::DrawPreview() const { GridBuildSystem::Instance()->DrawMoveTiles(area, !IsAllowedAt(area.position)); }

ArrowSpot MoveableObject::GetArrowSpot() const {
    return {ID(), Object().Position() + Vector3{0, 2}, Object().Position() + Vector3{0, 1}, {}};
}

void MoveableObject::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnEnterMovingState && canMove && !IsCurrent()) OnStopMoving();
}

void MoveableObject::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnEnterMovingState, this); }
