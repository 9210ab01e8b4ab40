#include "runtime/ui/TouchCamera.h"

#include "runtime/base/Clock.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"

REGISTER(TouchCamera)

void TouchCamera::OnCreated() {
    if (!camera) camera = Get<Camera>();
    if (!camera) camera = Camera::Main();
}

void TouchCamera::OnDisabled() {
    dragging = false;
    speed = {};
}

void TouchCamera::SetBoundary(Vector2 min, Vector2 max) {
    boundaryMin = min;
    boundaryMax = max;
}

float TouchCamera::Zoom() const { return camera->OrthographicSize(); }
void TouchCamera::SetZoom(float size) {
    constexpr float nearest = 2.2f, furthest = 7;
    camera->SetOrthographicSize(std::clamp(size, nearest, furthest));
}

void TouchCamera::OnFrame() {
    if (!camera) return;
    if (Pointer::WasPressed() && UIElementsAt(Pointer::Position()).empty()) {
        dragging = true;
        grip = camera->Object().Position().XY() + PointerFromMiddle();
        speed = {};
    }
    if (dragging) Drag();
    else Glide();
    const bool isPush = (Pointer::Position() - Pointer::PressPosition()).Length() > Pointer::dragThreshold;
    if (!Pointer::IsDown() && std::exchange(dragging, false) && !isPush) speed = {};
    if (Pointer::Wheel() != 0 && UIElementsAt(Pointer::Position()).empty()) TurnWheel();
}

// In world units. ScreenToWorld rounds the view to whole pixels, so it would tremble under a resting finger.
Vector2 TouchCamera::PointerFromMiddle() const {
    const Vector2 middle = Vector2{float(Screen::Size().x), float(Screen::Size().y)} * 0.5f;
    return (Pointer::Position() - middle) * (1 / camera->GetView().scale);
}

void TouchCamera::Drag() {
    const Vector2 before = camera->Object().Position().XY();
    MoveTo(grip - PointerFromMiddle());
    const Vector2 moved = camera->Object().Position().XY() - before;
    constexpr float adapting = 26, nothing = 1e-4f;                  // per second; world units
    if (Pointer::WasReleased() && moved.Length() < nothing) return;  // lifting the finger does not mean that it rested
    const float seconds = std::max(Clock::RealFrameSeconds(), 0.001f), newest = 1 - std::exp(-adapting * seconds);
    speed = speed * (1 - newest) + moved * (newest / seconds);
}

void TouchCamera::Glide() {
    constexpr float slowest = 0.05f, friction = 5;
    if (speed.Length() < slowest) return;
    const float seconds = Clock::RealFrameSeconds();
    MoveTo(camera->Object().Position().XY() + speed * seconds);
    speed = speed * std::exp(-friction * seconds);
}

// Zooms around the pointer: the world point under it stays there.
void TouchCamera::TurnWheel() {
    constexpr float perTurn = 0.9f;
    const Vector2 under = camera->Object().Position().XY() + PointerFromMiddle();
    SetZoom(Zoom() * std::pow(perTurn, Pointer::Wheel()));
    MoveTo(under - PointerFromMiddle());
}

void TouchCamera::MoveTo(Vector2 place) {
    Vector2 inside{std::clamp(place.x, boundaryMin.x, boundaryMax.x), std::clamp(place.y, boundaryMin.y, boundaryMax.y)};
    if (nearestPlace) inside = nearestPlace(inside);
    camera->Object().SetPosition(Vector3(inside, camera->Object().Position().z));
}
