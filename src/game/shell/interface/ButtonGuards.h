// Components that protect a button from accidental clicks.
#pragma once

#include "runtime/scene/Component.h"

// Disables the button for a moment after it appears, so that a tap meant for something else does not hit it.
class ButtonDelayClick : public Component {
public:
    void OnEnabled() override;

private:
    Routine WaitAndAllow();
    float delay = 0.5f;
    DESCRIBE(ButtonDelayClick, Component, delay)
};

// Allows one click each time the button appears. The disabled button does not turn grey.
class ButtonOneTimeClick : public Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Lock();
    DESCRIBE(ButtonOneTimeClick, Component)
};

// Enables the button each time it appears.
class InteractableButtonOnEnable : public Component {
public:
    void OnEnabled() override;
    DESCRIBE(InteractableButtonOnEnable, Component)
};
