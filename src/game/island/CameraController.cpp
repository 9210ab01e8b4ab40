/*
 * Moves and zooms the island's camera with tweens, or step by step in a given direction. Both
 * MoveTo methods end in Travel, which blocks touches during the movement. ShowFromAfar combines a
 * movement with a zoom and schedules the way back. Sizes are converted to world units by
 * unitsPerSize before they reach the camera.
 */
#include "game/island/CameraController.h"

#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/base/Clock.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/scene/Tweens.h"

REGISTER(CameraController)

void CameraController::OnCreated() {
    Register(this);
    if (!cam) cam = Get<Camera>();
    touchCamera = TouchInputHelper::Instance()->GetTouchCamera();
}

void CameraController::MoveTo(Handle<SceneObject> target, Vector3 offset, float duration) {
    if (!target) return;
    const Vector3 place = target->Position();
    Travel({place.x + offset.x, place.y + offset.y, cam->Object().Position().z + offset.z}, duration);
}

void CameraController::MoveTo(Vector3 position, float duration) { Travel({position.x, position.y, cam->Object().Position().z}, duration); }

void CameraController::Travel(Vector3 goal, float duration) {
    constexpr float near = 0.1f;
    SceneObject& camera = cam->Object();
    if ((goal - camera.Position()).Length() < near) return;
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object(), "the camera moves");
    // Movements run on the scene object and zooms on the Camera component, so each stops only its
    // own kind and both can run together.
    Tween::StopAll(&camera);
    ::MoveTo(camera, goal, duration).Ease(EaseKind::OutCubic);
    // If the camera was already moving, only the end of the new movement unblocks touches.
    StopRoutine(arrival);
    arrival = DelayInvoke([this] { TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object()); }, duration);
}

void CameraController::Zoom(float size, float duration) {
    const float units = size * unitsPerSize;
    Tween::StopAll(&*cam);
    // TouchCamera is told the final zoom in world units, not as a size: size 10 becomes 6.
    ZoomTo(*cam, units, duration).Ease(EaseKind::OutCubic).OnEnd([this, units] { touchCamera->SetZoom(units); });
}

void CameraController::ShowFromAfar(Vector3 place, float flight) {
    constexpr double secondsToSee = 5;
    constexpr float tolerance = 0.01f;
    // If the camera is already at the overview, the earlier size is kept. Otherwise a second call
    // would make the overview the size to return to.
    if (Size() < overview - tolerance) sizeBefore = Size();
    MoveTo(place, flight);
    Zoom(overview, flight);
    InvokeUnique("ComeNearer", flight + secondsToSee, [this, flight] {
        if (std::abs(Size() - overview) < tolerance) Zoom(sizeBefore, flight);
    });
    // The way in, the pause and the way back: a flight of 1 second gives 1 + 5 + 1 = 7 seconds.
    showsUntil = Clock::GameSeconds() + flight + secondsToSee + flight;
}

bool CameraController::IsShowing() const { return Clock::GameSeconds() < showsUntil; }

void CameraController::MoveByDirection(Vector2 newDirection) {
    direction = newDirection;
    shouldMove = true;
}

void CameraController::OnLateFrame() {
    // Each request is used up by one frame, so scrolling stops as soon as the calls stop.
    if (!std::exchange(shouldMove, false)) return;
    constexpr float speed = 7, nothing = 1e-5f;
    SceneObject& camera = cam->Object();
    Vector3 place = camera.Position();
    // Dividing by the length makes the speed 7 units per second for a direction of any length. A
    // direction of almost zero is skipped, because it cannot be divided by.
    if (const float length = direction.Length(); length > nothing)
        place = place + Vector3(direction * (speed * Clock::FrameSeconds() / length));
    const Vector2 min = touchCamera->BoundaryMin(), max = touchCamera->BoundaryMax();
    camera.SetPosition({std::clamp(place.x, min.x, max.x), std::clamp(place.y, min.y, max.y), place.z});
}
