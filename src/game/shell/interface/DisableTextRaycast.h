// Lets taps through the texts below it, to the buttons beneath them.
#pragma once

#include "runtime/scene/Component.h"

class DisableTextRaycast : public Component {
public:
    void DisableRaycastTarget();
    DESCRIBE(DisableTextRaycast, Component, DisableRaycastTarget)
};
