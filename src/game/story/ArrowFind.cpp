#include "game/story/ArrowFind.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapDataHolders.h"
#include "game/island/TouchGridController.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/story/TutorialController.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(ArrowFind)

namespace {
constexpr double secondsShown = 5;
constexpr float cameraSeconds = 1;

// How far above what is seen of it, if there is anything to be seen.
float LiftAbove(const SceneObject& target, float height) {
    float top = target.Position().y;
    for (const Handle<SpriteRenderer>& picture : target.GetAllInChildren<SpriteRenderer>())
        if (const Sprite sprite = picture->GetSprite()) top = std::max(top, picture->Object().Position().y + sprite.WorldRect().Top());
    return std::clamp(target.Position().y + height - top, 0.0f, height);
}
}

void ArrowFind::HideAll() {
    if (HasInstance()) Instance()->Hide();
}

void ArrowFind::Appear(float lift) {
    hanging->SetLocalPosition({0, -lift});
    Object().SetActive(true);
    InvokeUnique("Hide", secondsShown, [this] { Hide(); });
}

void ArrowFind::Show(Handle<Findable> target) {
    if (!target) return;
    const ArrowSpot spot = target->GetArrowSpot();
    searchId = spot.searchId;
    objMove = spot.followed;
    TouchGridController::Prefer(dynamic_cast<ITouchableGridObject*>(target.Peek()));
    offsetY = spot.lift;
    Object().SetPosition(spot.arrow);
    CameraController::Instance()->MoveTo(spot.camera, cameraSeconds);
    Appear(spot.lift);
}

void ArrowFind::Show(SceneObject& target, float newOffsetY) {
    searchId = target.name;
    objMove = &target;
    TouchGridController::Prefer(target.Get<ITouchableGridObject>());
    offsetY = newOffsetY;
    Object().SetPosition(target.Position() + Vector3{0, offsetY, 0});
    if (!target.HasRect()) CameraController::Instance()->MoveTo(&target, {0, 1, 0}, cameraSeconds);
    Appear(target.HasRect() ? 0 : LiftAbove(target, offsetY));
}

void ArrowFind::Show(Vector2Int cell) {
    searchId = "cell_(" + std::to_string(cell.x) + ", " + std::to_string(cell.y) + ")";
    objMove = {};
    TouchGridController::Prefer({});
    Object().SetPosition(GridBuildSystem::CellToWorld(cell));
    CameraController::Instance()->MoveTo(Object().Position(), cameraSeconds);
    Appear(0);
}

void ArrowFind::SetPosition(const Vector3Holder& place) {
    Object().SetPosition(place.Vector());
    Appear(0);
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
    MessageManager::AddSubscriber(QenMessageType::OnOpenHarvestUI, this);
    const auto tutorials = TutorialController::Instance();
    if (tutorials && !tutorials->IsTutComplete()) Hide();
}

void ArrowFind::OnDisabled() {
    MessageManager::RemoveSubscriber(QenMessageType::OnOpenHarvestUI, this);
    TouchGridController::Prefer({});
}

void ArrowFind::OnFrame() {
    if (!objMove) return;
    const Vector3 place = objMove->Position();
    Object().SetPosition({place.x, place.y + offsetY, 0});
}
