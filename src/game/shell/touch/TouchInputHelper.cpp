#include "game/shell/touch/TouchInputHelper.h"

#include "game/shell/popups/UIHolder.h"
#include "game/shell/touch/TapMarkers.h"
#include "runtime/drawing/Camera.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"

REGISTER(TouchInputHelper)

namespace {
constexpr double clickSeconds = 0.2;
constexpr float clickPixels = 5;

float MovedPixels() { return (Pointer::Position() - Pointer::PressPosition()).Length(); }
}

void TouchInputHelper::OnCreated() {
    Register(this);
    touchCamera = Get<TouchCamera>();
    UIHolder::onUnlocked->Add(this, &TouchInputHelper::ReleaseAllTouchBlockers);
}

void TouchInputHelper::OnFrame() {
    if (std::erase_if(touchBlockers, [](const TouchBlocker& blocker) { return !blocker.object; })) SwitchCamera();
}

void TouchInputHelper::SubscribeTouchBlocker(SceneObject& blocker, std::string note) {
    if (std::ranges::none_of(touchBlockers, [&](const TouchBlocker& other) { return other.object.Peek() == &blocker; }))
        touchBlockers.push_back({&blocker, std::move(note)});
    SwitchCamera();
}

void TouchInputHelper::UnsubscribeTouchBlocker(const SceneObject& blocker) {
    std::erase_if(touchBlockers, [&](const TouchBlocker& other) { return !other.object || other.object.Peek() == &blocker; });
    SwitchCamera();
}

void TouchInputHelper::ReleaseAllTouchBlockers() {
    touchBlockers.clear();
    SwitchCamera();
}

void TouchInputHelper::SwitchCamera() {
    if (touchCamera) touchCamera->SetEnabled(!IsBlocked());
}

bool TouchInputHelper::IsClick() {
    return Pointer::PressSeconds() < clickSeconds && MovedPixels() < clickPixels && !Pointer::WasCancelled();
}
bool TouchInputHelper::IsHoldingFinger() { return Pointer::PressSeconds() >= clickSeconds && MovedPixels() < clickPixels; }
bool TouchInputHelper::IsMovingFinger() { return MovedPixels() > clickPixels; }

Vector3 TouchInputHelper::WorldTouchPos() { return Instance()->Get<Camera>()->ScreenToWorld(Pointer::Position()); }

std::vector<Handle<Collider>> TouchInputHelper::GetAllRaycastHit(bool skipColliderOnClick) {
    std::vector<Handle<Collider>> hits = Collider::At(WorldTouchPos().XY());
    // Colliders that only detect contacts do not cover anything, nor does the collider of a camera.
    std::erase_if(hits, [](const auto& hit) { return hit->template Get<IContactListener>() || hit->template Get<Camera>(); });
    if (skipColliderOnClick) std::erase_if(hits, [](const auto& hit) { return bool(hit->template Get<ISkipColliderOnClick>()); });
    return hits;
}

std::vector<Handle<SceneObject>> TouchInputHelper::GetRaycastUIHit() {
    std::vector<Handle<SceneObject>> hits = UIElementsAt(Pointer::Position());
    std::erase_if(hits, [](const auto& hit) { return bool(hit->template Get<ISkipRaycastUI>()); });
    return hits;
}
