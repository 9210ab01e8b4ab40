#include "game/story/ArrowFind.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapDataHolders.h"
#include "game/island/TouchGridController.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/story/TutorialController.h"
#include "runtime/scene/Collider.h"
#include "runtime/ui/Canvas.h"

REGISTER(ArrowFind)

namespace {
constexpr float cameraSeconds = 1;

// Returns a point well inside the target's collider, even while the arrow bounces. An arrow above the target would
// seem to point at the thing behind it.
Vector2 SpotToTap(const SceneObject& target) {
    constexpr float bounce = 0.2f;
    const Handle<Collider> touched = target.GetInChildren<Collider>();
    if (!touched) return target.Position().XY();
    const std::vector<Vector2> corners = touched->Outline();
    const auto [left, right] = std::ranges::minmax(corners, {}, &Vector2::x);
    const auto [bottom, top] = std::ranges::minmax(corners, {}, &Vector2::y);
    const float height = top.y - bottom.y;
    return {(left.x + right.x) / 2, top.y - std::min(height / 2, height / 5 + bounce)};
}
}

void ArrowFind::HideAll() {
    if (HasInstance()) Instance()->Hide();
}

bool ArrowFind::CanPointAt(const SceneObject& target) {
    const auto front = TouchGridController::FrontmostAt(SpotToTap(target));
    return !front || &front->GetSceneObject() == &target;
}

bool ArrowFind::IsUnderButton(const SceneObject& target) {
    std::vector<Handle<SceneObject>> touched;
    for (const Handle<Canvas>& canvas : Canvas::InScenes())
        if (canvas->Space() == CanvasSpace::World && !canvas->Object().IsBelow(target)) canvas->CollectTouched(SpotToTap(target), touched);
    return !touched.empty();
}

void ArrowFind::Appear(Handle<SceneObject> target) {
    constexpr int clearedRange = 3;
    const Vector2 place = Object().Position().XY();
    const auto touched = target ? target->Get<ITouchableGridObject>() : Handle<ITouchableGridObject>();
    TouchGridController::PointAt(touched);
    hanging->SetLocalPosition(touched ? Vector3(SpotToTap(*target) - place) : Vector3());
    if (const SceneObject& shown = target ? *target : Object(); !shown.HasRect())
        CloudManager::Instance()->CheckCloudActive(GridBuildSystem::WorldToCell(shown.Position()), clearedRange);
    Object().SetActive(true);
    InvokeUnique("Hide", secondsShown, [this] { Hide(); });
}

void ArrowFind::Show(Handle<Findable> target) {
    if (!target) return;
    const ArrowSpot spot = target->GetArrowSpot();
    searchId = spot.searchId;
    objMove = spot.followed;
    if (objMove) offsetY = spot.arrow.y - objMove->Position().y;
    Object().SetPosition(spot.arrow);
    CameraController::Instance()->MoveTo(spot.camera, cameraSeconds);
    Appear(&dynamic_cast<Component&>(*target).Object());
}

void ArrowFind::Show(SceneObject& target, float newOffsetY) {
    searchId = target.name;
    objMove = &target;
    offsetY = newOffsetY;
    Object().SetPosition(target.Position() + Vector3{0, offsetY, 0});
    if (!target.HasRect()) CameraController::Instance()->MoveTo(&target, {0, 1, 0}, cameraSeconds);
    Appear(&target);
}

void ArrowFind::Show(Vector2Int cell) {
    searchId = "cell_(" + std::to_string(cell.x) + ", " + std::to_string(cell.y) + ")";
    objMove = {};
    Object().SetPosition(GridBuildSystem::CellToWorld(cell));
    CameraController::Instance()->MoveTo(Object().Position(), cameraSeconds);
    Appear({});
}

void ArrowFind::SetPosition(Handle<Vector3Holder> place) {
    objMove = {};
    Object().SetPosition(place->Vector());
    Appear({});
}

void ArrowFind::HandleMessage(const Message&) {
    CancelInvoke("Hide");
    Hide();
}

void ArrowFind::OnCreated() {
    Register(this);
    PassiveTutorialObject::onShown->Add(this, &ArrowFind::Hide);
}

void ArrowFind::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenHarvestUI, this);
    const auto tutorials = TutorialController::Instance();
    if (tutorials && !tutorials->IsTutComplete()) Hide();
}

void ArrowFind::OnDisabled() { TouchGridController::PointAt({}); }

void ArrowFind::OnFrame() {
    if (!objMove) return;
    const Vector3 place = objMove->Position();
    Object().SetPosition({place.x, place.y + offsetY, 0});
}
