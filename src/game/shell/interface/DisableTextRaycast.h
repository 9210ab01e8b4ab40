// Makes all child texts ignore touches, so that taps reach the buttons behind them.
#pragma once

#include "runtime/scene/Component.h"

class DisableTextRaycast : public Component {
public:
    void DisableRaycastTarget();
    DESCRIBE(DisableTextRaycast, Component, DisableRaycastTarget)
};
