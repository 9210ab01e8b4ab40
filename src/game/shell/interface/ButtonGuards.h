// Buttons that take care not to be pressed by mistake.
#pragma once

#include "runtime/scene/Component.h"

// Cannot be pressed in the first moment after it appeared, when the finger is still on its way to something else.
class ButtonDelayClick : public Component {
public:
    void OnEnabled() override;

private:
    Routine WaitAndAllow();
    float delay = 0.5f;
    DESCRIBE(ButtonDelayClick, Component, delay)
};

// Can be pressed once each time it appears. It does not turn grey.
class ButtonOneTimeClick : public Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Lock();
    DESCRIBE(ButtonOneTimeClick, Component)
};

// Can be pressed again each time it appears.
class InteractableButtonOnEnable : public Component {
public:
    void OnEnabled() override;
    DESCRIBE(InteractableButtonOnEnable, Component)
};
