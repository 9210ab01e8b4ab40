#include "runtime/ui/Slider.h"

#include "runtime/ui/CanvasGroup.h"

REGISTER(Slider)

void Slider::SetValue(float newValue) {
    newValue = std::max(min, std::min(newValue, max));
    if (newValue == value) return;
    value = newValue;
    Show();
    onChanged(value);
}

Tween Slider::MoveTo(float target, float seconds) {
    const auto from = std::make_shared<float>(value);
    return Tween::Start(
        this, seconds, [this, from, target](float t) { SetValue(Lerp(*from, target, t)); }, [this, from] { *from = value; });
}

void Slider::Show() {
    const float share = max > min ? (value - min) / (max - min) : 0;
    if (fill) {
        RectTransform rect = fill->GetRect();
        rect.anchorMax.x = rect.anchorMin.x + share * (1 - rect.anchorMin.x);
        fill->SetRect(rect);
        fill->SetActive(share > 0);
    }
    if (handle) {
        RectTransform rect = handle->GetRect();
        rect.anchorMin.x = rect.anchorMax.x = share;
        handle->SetRect(rect);
    }
}

void Slider::FollowPointer() {
    if (!interactable || !CanvasGroup::IsInteractable(Object())) return;
    const Rect box = Object().LocalRect();
    const float x = Object().World().ApplyInverse(Pointer::Position()).x;
    if (box.width > 0) SetValue(Lerp(min, max, std::clamp((x - box.x) / box.width, 0.0f, 1.0f)));
}

void Slider::OnPointerDown() { FollowPointer(); }
void Slider::OnDrag(Vector2) { FollowPointer(); }
void Slider::OnEnabled() { Show(); }
