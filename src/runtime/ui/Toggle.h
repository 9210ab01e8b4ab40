// A switch with two states.
#pragma once

#include "runtime/ui/Button.h"

class Toggle : public Button {
public:
    void SetOn(bool on);  // invokes onChanged if the state changes
    void SetOnQuietly(bool on);
    Event<bool> onChanged;

    void OnPointerClick() override;
    void OnEnabled() override;

private:
    bool isOn = false;
    Handle<SceneObject> whenOn;
    DESCRIBE(Toggle, Button, isOn, whenOn, SetOn)
};
