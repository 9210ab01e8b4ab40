#include "game/guide/tutorials/TutorialFollowers.h"

#include "game/island/CameraController.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/Canvas.h"

REGISTER(FollowObjectTut)
REGISTER(FocusInTut)
REGISTER(FollowPositionTut)
REGISTER(FollowCameraTut)

void FollowObjectTut::SetTarget(Handle<SceneObject> newTarget) {
    target = newTarget;
    found = newTarget;
}

void FollowObjectTut::OnEnabled() {
    found = target.Find();
    if (!found) return;
    if (const auto list = found->GetInParents<ScrollViewHelper>(); list && found->Get<FocusInTut>())
        list->StartRoutine(list->MakeElementVisible(found));
    Follow();
}

void FollowObjectTut::Follow() {
    if (!found || !found->IsActive()) found = target.Find();
    if (!found) return;
    const Handle<Canvas> canvas = Object().GetInParents<Canvas>();
    if (!canvas || canvas->Space() != CanvasSpace::Screen) return Object().SetPosition(found->Position() + offset);
    const Vector2 point = ScreenPointOf(*found) + offset.XY() * canvas->ScaleFactor();
    const Vector2Int screen = Screen::Size();
    if (around > 0) {
        const float scale = found->World().Scale().x / Object().World().Scale().x;
        Object().SetSize(found->Size() * scale + Vector2{around, around} * 2);
    }
    Object().SetPosition({std::clamp(point.x, 1.0f, float(screen.x - 1)), std::clamp(point.y, 1.0f, float(screen.y - 1)), 0});
}

void FollowPositionTut::OnLateFrame() {
    const Vector3 place{position.x, position.y, Object().Position().z};
    Object().SetPosition(isCanvasOverlay ? CameraController::Instance()->WorldToOverlay(place) : place);
}

void FollowCameraTut::OnLateFrame() { Object().SetPosition(CameraController::Instance()->Object().Position() + offset); }
