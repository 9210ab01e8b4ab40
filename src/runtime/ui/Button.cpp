#include "runtime/ui/Button.h"

#include "runtime/base/Clock.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"

REGISTER(Button)

namespace {
PerRun<std::optional<double>> lastClick;  // of any button, in real seconds
}

void Button::SetInteractable(bool on) {
    interactable = on;
    ShowState();
}

bool Button::IsInteractable() const { return interactable && CanvasGroup::IsInteractable(Object()); }

void Button::Click() {
    if (!IsActive() || !IsInteractable()) return;
    *lastClick = Clock::RealSeconds();
    onAnyClick->Invoke(*this);
    onClick();
}

bool Button::WasAnyClicked(double withinSeconds) { return *lastClick && Clock::RealSeconds() - **lastClick < withinSeconds; }

void Button::ShowState() {
    if (!graphic) graphic = Get<Graphic>();
    if (!graphic) return;
    if (!normalTint) normalTint = graphic->GetTint();
    graphic->SetTint(interactable ? *normalTint : *normalTint * disabledTint);
    const bool turnsGrey = !interactable && disabledTint != Color{1, 1, 1, 1};
    if (std::exchange(isGrey, turnsGrey) == turnsGrey) return;
    if (const Handle<Image> picture = graphic->Get<Image>()) picture->SetGrey(turnsGrey);
}

void Button::OnEnabled() { ShowState(); }

void Button::OnDisabled() {
    if (normalScale) Object().SetLocalScale(*normalScale);
    normalScale.reset();
}

void Button::OnPointerDown() {
    isHasty = IsResting();
    if (isHasty || !IsInteractable()) return;
    if (!normalScale) normalScale = Object().LocalScale();
    Object().SetLocalScale(*normalScale * pressedScale);
}

void Button::OnPointerUp() {
    if (normalScale) Object().SetLocalScale(*normalScale);
    normalScale.reset();
}

void Button::OnPointerClick() {
    if (!isHasty) Click();
}
