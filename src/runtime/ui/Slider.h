// Shows a value between two limits as a bar. If it is interactable, the player can drag its handle.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"

class Slider : public UIComponent, public IPointerTarget {
public:
    float Value() const { return value; }
    void SetValue(float newValue);  // clamped to the limits
    Tween MoveTo(float target, float seconds);
    Event<float> onChanged;

    bool TakesDrags() const override { return interactable; }
    void OnPointerDown() override;
    void OnDrag(Vector2 pixels) override;
    void OnEnabled() override;

private:
    void Show();
    void FollowPointer();

    float value = 0;
    float min = 0;
    float max = 1;
    bool interactable = false;
    Handle<SceneObject> fill;  // its right edge follows the value
    Handle<SceneObject> handle;
    DESCRIBE(Slider, UIComponent, value, min, max, interactable, fill, handle, SetValue)
};
