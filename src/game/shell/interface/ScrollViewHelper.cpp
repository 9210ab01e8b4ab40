/*
 * Adds scrolling to an element, shrinking to the content and snapping to whole elements to a
 * scroll view. Scripted scrolling is kept in `move` and snapping in `snapping`; while `move` runs,
 * the view is disabled and snapping is held back.
 */
#include "game/shell/interface/ScrollViewHelper.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"

REGISTER(ScrollViewHelper)

bool ScrollViewHelper::Holds(const SceneObject& element) const {
    const bool holds = element.IsBelow(*scroll->Content());
    if (!holds) LogWarning("This transform is not a child of content!");
    return holds;
}

Routine ScrollViewHelper::MakeElementVisible(Handle<SceneObject> element, float delay) {
    if (!Holds(*element)) co_return;
    const Handle self(this);  // the coroutine belongs to the caller, who may outlive the list
    co_await Seconds(delay);
    if (!self || !element) co_return;
    move = scroll->BringIntoView(*element, timeToVisible);
    // Waits for the movement, but also ends if the list is destroyed meanwhile.
    co_await Until([self] { return !self || !self->move.IsRunning(); });
}

void ScrollViewHelper::ScrollToElement(const SceneObject& element) {
    if (Holds(element)) move = scroll->BringToStart(element, 0.5f).Ease(EaseKind::Linear);
}

void ScrollViewHelper::OnFrame() {
    // The size on the second frame becomes the upper limit for `Resize`, which therefore must not
    // run earlier.
    if (++frames == 2) fullSize = Object().Size();
    if (frames >= 2 && resize) Resize();
    // Content that fits is held at its start, (0, 1).
    if (!scroll->HasMore()) scroll->SetNormalizedPosition({0, 1});
    scroll->SetEnabled(scroll->HasMore() && !move.IsRunning());
    if (snapsToElements && scroll->HasMore()) SnapToElement();
}

// Shrinks the view to its content along the chosen axes, up to `fullSize`. With a limit of 500,
// content of 300 gives 300 and content of 800 gives 500.
void ScrollViewHelper::Resize() {
    const Vector2 content = scroll->Content()->Size(), old = Object().Size();
    const Vector2 size{horizontal ? std::min(content.x, fullSize.x) : old.x, vertical ? std::min(content.y, fullSize.y) : old.y};
    if (size != old) Object().SetSize(size);
}

void ScrollViewHelper::SnapToElement() {
    constexpr float secondsBeforeSnap = 0.15f, snapSeconds = 0.25f;
    // Any input or movement cancels the snap and restarts the waiting time.
    if (Pointer::IsDown() || Pointer::Wheel() != 0 || scroll->IsGliding() || move.IsRunning()) {
        snapping.Stop();
        secondsAtRest = 0;
        return;
    }
    secondsAtRest += Clock::RealFrameSeconds();
    if (secondsAtRest < secondsBeforeSnap || snapping.IsRunning()) return;
    // The first child's width serves as the step for all elements, so they need equal widths;
    // `most` is the largest scroll offset.
    const float width = scroll->Content()->Child(0).Size().x, most = scroll->Content()->Size().x - Object().Size().x;
    // With width 200 and `most` 500, an offset of 330 snaps to 400. An offset of 500 rounds to 600
    // and is limited to 500, so the end of the list stays reachable.
    const float place = scroll->NormalizedPosition().x * most, whole = std::min(std::round(place / width) * width, most);
    // Less than one unit off counts as aligned; otherwise a new tween would start again and again
    // at rest.
    if (std::abs(whole - place) < 1) return;
    const auto show = [this, most](float offset) { scroll->SetNormalizedPosition({offset / most, 1}); };
    snapping = Tween::Value(this, place, whole, snapSeconds, show).Ease(EaseKind::OutQuad);
}
