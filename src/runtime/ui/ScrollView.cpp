#include "runtime/ui/ScrollView.h"

#include "runtime/base/Clock.h"
#include "runtime/ui/Canvas.h"

REGISTER(ScrollView)

Vector2 ScrollView::ScrollRange() const {
    const Vector2 own = Object().Size(), inner = content->Size();
    return {std::max(0.0f, inner.x - own.x), std::max(0.0f, inner.y - own.y)};
}

// Position of the content's upper left corner relative to the viewport's: 0 at the start; further on, x is negative and y positive.
Vector2 ScrollView::Offset() const {
    const Rect window = Object().LocalRect(), inner = content->LocalRect();
    const Vector3 place = content->LocalPosition();
    return {place.x + inner.x - window.x, place.y + inner.Top() - window.Top()};
}

void ScrollView::SetOffset(Vector2 offset) {
    const Vector2 most = ScrollRange();
    offset = {horizontal ? std::clamp(offset.x, -most.x, 0.0f) : Offset().x, vertical ? std::clamp(offset.y, 0.0f, most.y) : Offset().y};
    const Vector2 change = offset - Offset();
    if (change != Vector2{}) content->SetLocalPosition(content->LocalPosition() + Vector3(change));
}

Vector2 ScrollView::NormalizedPosition() const {
    const Vector2 most = ScrollRange(), offset = Offset();
    return {most.x > 0 ? -offset.x / most.x : 0, most.y > 0 ? 1 - offset.y / most.y : 1};
}

void ScrollView::SetNormalizedPosition(Vector2 position) {
    const Vector2 most = ScrollRange();
    glide = {};
    SetOffset({-position.x * most.x, (1 - position.y) * most.y});
}

Rect ScrollView::PlaceOf(const SceneObject& element) const {
    const Rect box = element.LocalRect();
    const auto seen = [&](Vector2 corner) { return Object().World().ApplyInverse(element.World().Apply(corner)); };
    const Vector3 low = seen({box.x, box.y}), high = seen({box.Right(), box.Top()});
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Tween ScrollView::MoveBy(Vector2 change, float seconds) {
    const Vector2 from = Offset();
    glide = {};
    return Tween::Start(this, change == Vector2{} ? 0 : seconds, [this, from, change](float t) { SetOffset(from + change * t); });
}

Tween ScrollView::BringIntoView(const SceneObject& element, float seconds) {
    const Rect box = PlaceOf(element), window = Object().LocalRect();
    const auto shift = [](float from, float to, float start, float end) { return from < start ? start - from : to > end ? end - to : 0; };
    return MoveBy({shift(box.x, box.Right(), window.x, window.Right()), shift(box.y, box.Top(), window.y, window.Top())}, seconds);
}

Tween ScrollView::BringToStart(const SceneObject& element, float seconds) {
    const Rect box = PlaceOf(element), window = Object().LocalRect();
    return MoveBy({window.x - box.x, window.Top() - box.Top()}, seconds);
}

Tween ScrollView::BringToMiddle(const SceneObject& element, float seconds) {
    return MoveBy(Object().LocalRect().Center() - PlaceOf(element).Center(), seconds);
}

Tween ScrollView::Turn(int pages, float seconds) {
    const Vector2 window = Object().Size();
    return MoveBy({-float(pages) * window.x, float(pages) * window.y}, seconds);
}

bool ScrollView::IsGliding() const {
    constexpr float slowestGlide = 100;
    return IsEnabled() && glide.Length() > slowestGlide;
}

bool ScrollView::IgnoresPresses() const {
    constexpr double secondsOfDoubleTap = 0.5;  // from press to press
    return IsGliding() || Clock::RealSeconds() - stoppedAt < secondsOfDoubleTap;
}

void ScrollView::OnDrag(Vector2 pixels) {
    if (!IsEnabled()) return;
    const Vector2 scale = Object().World().Scale(), before = Offset();
    SetOffset(before + Vector2{pixels.x / scale.x, pixels.y / scale.y});
    dragged = Offset() - before;  // the distance really scrolled, which the ends limit
}

// False if something else, such as a popup, lies in front.
static bool IsUnderPointer(const SceneObject& list) {
    const auto elements = UIElementsAt(Pointer::Position());
    return !elements.empty() && elements.front()->IsBelow(list);
}

void ScrollView::OnFrame() {
    if (!content) return;
    if (Pointer::Wheel() != 0 && IsUnderPointer(Object())) {
        const float step = -Pointer::Wheel() * wheelStep;
        SetOffset(Offset() + (vertical ? Vector2{0, step} : Vector2{-step, 0}));
    }
    constexpr float adapting = 40, friction = 4;  // per second: following the finger, and slowing down
    // Not an instant stop: a tap that was meant to stop the content may still be on its way.
    constexpr float frictionAtEnd = 15;
    constexpr float slowest = 5;
    const float seconds = std::max(Clock::RealFrameSeconds(), 0.001f);
    const Vector2 moved = std::exchange(dragged, {});
    if (Pointer::WasPressed()) {
        if (IsGliding() && IsUnderPointer(Object())) stoppedAt = Clock::RealSeconds();
        glide = {};
    }
    if (Pointer::IsDown() || moved != Vector2{}) {
        const float newest = 1 - std::exp(-adapting * seconds);
        glide = glide * (1 - newest) + moved * (newest / seconds);
        return SetOffset(Offset());  // the content may have shrunk
    }
    const Vector2 before = Offset();
    SetOffset(before + glide * seconds);
    const bool isAtEnd = (Offset() - before).Length() < slowest * seconds;
    glide = glide.Length() < slowest ? Vector2() : glide * std::exp(-(isAtEnd ? frictionAtEnd : friction) * seconds);
}
