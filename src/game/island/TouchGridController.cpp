#include "game/island/TouchGridController.h"

#include "game/shell/popups/UIHolder.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/ui/Button.h"

REGISTER(TouchGridController)

namespace {
Handle<ITouchableGridObject> TouchableOf(const Collider& collider) { return collider.Object().GetInParents<ITouchableGridObject>(); }

Vector3 SortingPointOf(ITouchableGridObject& object) {
    const Handle<SortingGroup> group = object.GetSceneObject().GetInChildren<SortingGroup>(true);
    return group ? group->Object().Position() : object.GetRenderPosition();
}

// Returns the colliders of touchable objects. Helpers are left out if there is anything else, because they walk around where the player
// works.
std::vector<Handle<Collider>> TouchablesAmong(std::vector<Handle<Collider>> hits) {
    std::erase_if(hits, [](const auto& hit) { return !TouchableOf(*hit); });
    const auto isHelper = [](const auto& hit) { return hit->Moves(); };
    if (!std::ranges::all_of(hits, isHelper)) std::erase_if(hits, isHelper);
    return hits;
}

Handle<Collider> FrontmostOf(const std::vector<Handle<Collider>>& touchables) {
    Handle<Collider> front = touchables.front();
    for (const Handle<Collider>& candidate : touchables) {
        const float nearest = TouchGridController::RenderOrder(TouchableOf(*front)->GetRenderPosition());
        if (TouchGridController::RenderOrder(SortingPointOf(*TouchableOf(*candidate))) < nearest) front = candidate;
    }
    return front;
}
}

void TouchGridController::Select(Handle<IOutlineGridObject> object) {
    if (*latestClickedObject) (*latestClickedObject)->SetOutline(false);
    *latestClickedObject = object;
    if (object) object->SetOutline(true);
}

void TouchGridController::Deselect(Handle<IOutlineGridObject> object) {
    if (*latestClickedObject == object) Select({});
}

Handle<ITouchableGridObject> TouchGridController::FrontmostAt(Vector2 place) {
    const std::vector<Handle<Collider>> touchables = TouchablesAmong(Collider::At(place));
    return touchables.empty() ? Handle<ITouchableGridObject>() : TouchableOf(*FrontmostOf(touchables));
}

void TouchGridController::OnFrame() {
    if (TouchInputHelper::Instance()->IsBlocked()) {
        latestClickCollider = {};
        return;
    }
    if (Pointer::WasPressed()) ChoosePressed();
    if (Pointer::WasReleased() && TouchInputHelper::IsClick() && !startedOnInterface) ClickIfReleasedThere();
}

void TouchGridController::ChoosePressed() {
    startedOnInterface = !TouchInputHelper::GetRaycastUIHit().empty() || Button::IsDoubleTap();
    if (startedOnInterface && UIHolder::Instance()->GetPopupActive() > 0) lastTappedBehind = {};  // the popup of the last tap was closed
    const std::vector<Handle<Collider>> touchables = TouchablesAmong(TouchInputHelper::GetAllRaycastHit());
    if (touchables.empty()) return;
    latestClickCollider = FrontmostOf(touchables);
    const auto meant = std::ranges::find_if(touchables, [&](const auto& hit) {
        const Handle<ITouchableGridObject> thing = TouchableOf(*hit);
        return thing == *pointedAt || (thing == *latestClickedObject && thing == lastTappedBehind);
    });
    if (meant != touchables.end()) latestClickCollider = *meant;
}

void TouchGridController::ClickIfReleasedThere() {
    if (!latestClickCollider) return;
    const std::vector<Handle<Collider>> hits = TouchInputHelper::GetAllRaycastHit();
    if (std::ranges::find(hits, latestClickCollider) == hits.end()) return;
    const float depth = latestClickCollider->Object().Position().z;
    if (std::ranges::any_of(hits, [&](const auto& hit) { return hit->Object().Position().z < depth; })) return;
    const Handle<ITouchableGridObject> tapped = TouchableOf(*latestClickCollider);
    const bool isInFront = TouchableOf(*FrontmostOf(TouchablesAmong(hits))) == tapped;
    lastTappedBehind = isInFront ? Handle<ITouchableGridObject>() : tapped;
    tapped->OnClick();
}
