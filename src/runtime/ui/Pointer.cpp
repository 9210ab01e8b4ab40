#include "runtime/ui/Pointer.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Frame.h"
#include "runtime/drawing/Camera.h"
#include "runtime/scene/Collider.h"
#include "runtime/ui/Canvas.h"

namespace {
struct Change {
    enum { Move, Press, Release, Cancel } what;
    Vector2 position;
};

// Returns the first target that passes the test, from this object upwards.
template<class Test> Handle<IPointerTarget> TargetFrom(const SceneObject& object, Test&& test) {
    for (const SceneObject* at = &object; at; at = at->Parent())
        if (const Handle<IPointerTarget> target = at->Get<IPointerTarget>(); target && test(*target)) return target;
    return {};
}
bool Any(const IPointerTarget&) { return true; }

class State {
public:
    State() {
        frameSubscription = Frame::On(Frame::Input).Listen([this] { Step(); });
    }

    Vector2 position, pressPosition, last;
    bool down = false, pressed = false, released = false, cancelled = false, dragging = false;
    float wheel = 0, turned = 0;
    double pressedAt = 0, pressSeconds = 0;                    // in game time
    double touchedAt = std::numeric_limits<double>::lowest();  // in real seconds
    std::deque<Change> changes;

private:
    void Step() {
        pressed = released = cancelled = false;
        wheel = std::exchange(turned, 0.0f);
        // Handles one press or release per frame, together with the movements before it.
        while (!changes.empty() && !pressed && !released) {
            const Change change = changes.front();
            changes.pop_front();
            position = change.position;
            if (change.what == Change::Press) pressed = down = true;
            if (change.what == Change::Release || change.what == Change::Cancel) released = std::exchange(down, false);
            cancelled = released && change.what == Change::Cancel;
        }
        if (pressed) pressedAt = Clock::GameSeconds();
        if (down) pressSeconds = Clock::GameSeconds() - pressedAt;
        if (down || released) touchedAt = Clock::RealSeconds();
        if (pressed) Press();
        if (position != last) Move();
        if (released) Release();
        last = position;
    }

    template<class Call> static void Tell(const Handle<IPointerTarget>& target, Call&& call) {
        if (target) TryOrLog("Pointer", [&] { call(*target); });
    }

    void Press() {
        pressPosition = last = position;
        dragging = false;
        dragTarget = {};
        target = Pointer::TargetAt(position);
        if (const auto elements = UIElementsAt(position); !elements.empty()) {
            const SceneObject& front = *elements.front();
            dragTarget = TargetFrom(front, [](const IPointerTarget& found) { return found.TakesDrags(); });
            if (TargetFrom(front, [](const IPointerTarget& found) { return found.IgnoresPresses(); })) target = {};
        } else if (target && target->TakesDrags()) dragTarget = target;
        Tell(target, [](IPointerTarget& pressedTarget) { pressedTarget.OnPointerDown(); });
    }

    void Move() {
        Hover();
        if (!down && !released) return;  // at a low frame rate, the release can come in the same frame as the last movement
        const float threshold = dragTarget ? dragTarget->DragThreshold() : Pointer::dragThreshold;
        if (!dragging && (position - pressPosition).Length() > threshold) {
            dragging = true;
            Tell(dragTarget, [](IPointerTarget& found) { found.OnDragBegin(); });
        }
        if (dragging) Tell(dragTarget, [&](IPointerTarget& found) { found.OnDrag(position - last); });
    }

    void Hover() {
        const Handle<IPointerTarget> now = Pointer::TargetAt(position);
        if (now == hovered) return;
        const Handle<IPointerTarget> old = std::exchange(hovered, now);
        Tell(old, [](IPointerTarget& left) { left.OnPointerExit(); });
        Tell(now, [](IPointerTarget& entered) { entered.OnPointerEnter(); });
    }

    void Release() {
        const Handle<IPointerTarget> clicked = std::exchange(target, {}), dragged = std::exchange(dragTarget, {});
        const bool wasDrag = std::exchange(dragging, false) && dragged;
        Tell(clicked, [](IPointerTarget& found) { found.OnPointerUp(); });  // first, because a pressed button is smaller
        if (clicked && !wasDrag && !cancelled && Pointer::TargetAt(position) == clicked)
            Tell(clicked, [](IPointerTarget& found) { found.OnPointerClick(); });
    }

    Handle<IPointerTarget> target, dragTarget, hovered;
    Subscription frameSubscription;
};
PerRun<State> state;
}

float IPointerTarget::DragThreshold() const { return Pointer::dragThreshold; }

Vector2 Pointer::Position() { return state->position; }
bool Pointer::IsDown() { return state->down; }
bool Pointer::WasPressed() { return state->pressed; }
bool Pointer::WasReleased() { return state->released; }
bool Pointer::WasCancelled() { return state->cancelled; }
float Pointer::Wheel() { return state->wheel; }
Vector2 Pointer::PressPosition() { return state->pressPosition; }
double Pointer::PressSeconds() { return state->pressSeconds; }
double Pointer::SecondsSinceTouch() { return Clock::RealSeconds() - state->touchedAt; }

Handle<IPointerTarget> Pointer::TargetAt(Vector2 position) {
    const auto elements = UIElementsAt(position);
    if (!elements.empty()) return TargetFrom(*elements.front(), Any);
    const auto cameras = Camera::All();
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
        const Vector2 point = (*camera)->ScreenToWorld(position).XY();
        for (const Handle<Collider>& collider : Collider::At(point, (*camera)->Object().GetScene()))
            if (const Handle<IPointerTarget> found = TargetFrom(collider->Object(), Any)) return found;
    }
    return {};
}

void Pointer::Move(Vector2 position) {
    if (!state->changes.empty() && state->changes.back().what == Change::Move) state->changes.back().position = position;
    else state->changes.push_back({Change::Move, position});
}

namespace {
Vector2 LatestPosition() { return state->changes.empty() ? state->position : state->changes.back().position; }
}

void Pointer::Press() { state->changes.push_back({Change::Press, LatestPosition()}); }
void Pointer::Release() { state->changes.push_back({Change::Release, LatestPosition()}); }
void Pointer::Cancel() { state->changes.push_back({Change::Cancel, LatestPosition()}); }
void Pointer::Turn(float wheel) { state->turned += wheel; }
