#include "runtime/ui/Button.h"

#include "runtime/base/Clock.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(Button)

namespace {
constexpr double secondsOfDoubleTap = 0.3, secondsOfCostlyDoubleTap = 0.4, secondsToFollow = 0.5, secondsToAppear = 0.5,
                 secondsToNotice = 1.5;

struct LastClick {  // of any button
    std::string name;
    Vector2 place;
    double realSeconds = std::numeric_limits<double>::lowest();
};
PerRun<LastClick> lastClick;
}

void Button::SetInteractable(bool on) {
    interactable = on;
    ShowState();
}

bool Button::IsInteractable() const { return interactable && CanvasGroup::IsInteractable(Object()); }

void Button::Click() {
    if (!IsActive() || !IsInteractable()) return;
    NoteClick(Object().name);
    onAnyClick->Invoke(*this);
    onClick();
}

void Button::NoteClick(const std::string& name, Vector2 place) { *lastClick = {name, place, Clock::RealSeconds()}; }

bool Button::WasAnyClicked(double withinSeconds) { return Clock::RealSeconds() - lastClick->realSeconds < withinSeconds; }

bool Button::IsDoubleTap() {
    constexpr float widthOfAFinger = 40;
    return WasAnyClicked(secondsOfCostlyDoubleTap) && (Pointer::PressPosition() - lastClick->place).Length() < widthOfAFinger;
}

bool Button::IgnoresTaps() const {
    const auto liesAt = [this](Vector2 place) { return Pointer::TargetAt(place).Peek() == this; };
    const bool isSameName = lastClick->name == Object().name;
    const bool followsTap = isSameName && lastClick->realSeconds > appearedAt - secondsToFollow;

    double pauseAfterAppearing = followsTap ? 0 : secondsToRead;
    double pauseAfterTap = isSameName && !changesAfterTap ? 0 : secondsOfDoubleTap;
    if (isCostly) {
        pauseAfterAppearing = !followsTap && liesAt(pressThen) ? secondsToNotice : secondsToAppear;
        pauseAfterTap = isSameName ? secondsOfCostlyDoubleTap : secondsToNotice;
    }
    const double now = Clock::RealSeconds();
    return now - appearedAt < pauseAfterAppearing || now - ignoredAt < secondsOfCostlyDoubleTap ||
           (WasAnyClicked(pauseAfterTap) && liesAt(lastClick->place));
}

void Button::ShowState() {
    if (!graphic) graphic = Get<Graphic>();
    if (graphic) graphic->SetShade(interactable ? Color() : disabledTint);
}

void Button::OnEnabled() {
    appearedAt = Clock::RealSeconds();
    pressThen = Pointer::PressPosition();
    ShowState();
}

void Button::OnDisabled() {
    isPressIgnored = true;  // if the button is shown again before the release, it may mean something else
    if (normalScale) Object().SetLocalScale(*normalScale);
    normalScale.reset();
}

void Button::OnPointerDown() {
    isPressIgnored = !IsInteractable() || IgnoresTaps();
    if (isPressIgnored && isCostly && Clock::RealSeconds() - appearedAt < secondsToNotice) ignoredAt = Clock::RealSeconds();
    if (isPressIgnored) return;
    if (!normalScale) normalScale = Object().LocalScale();
    Object().SetLocalScale(*normalScale * pressedScale);
}

void Button::OnPointerUp() {
    if (normalScale) Object().SetLocalScale(*normalScale);
    normalScale.reset();
}

void Button::OnPointerClick() {
    constexpr float longestTap = 4 * Pointer::dragThreshold;  // as in a list that cannot scroll
    const bool isSwipe = (Pointer::Position() - Pointer::PressPosition()).Length() > longestTap;
    if (isPressIgnored || (isSwipe && isCostly)) return;
    Click();
}
