#include "runtime/ui/Toggle.h"

REGISTER(Toggle)

void Toggle::SetOnQuietly(bool on) {
    isOn = on;
    if (whenOn) whenOn->SetActive(isOn);
}

void Toggle::SetOn(bool on) {
    if (on == isOn) return;
    SetOnQuietly(on);
    onChanged(isOn);
}

void Toggle::OnPointerClick() {
    if (isPressIgnored || !IsInteractable()) return;
    SetOn(!isOn);
    Click();
}

void Toggle::OnEnabled() {
    Button::OnEnabled();
    SetOnQuietly(isOn);
}
