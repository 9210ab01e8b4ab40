// A ring that turns: something is on its way.
#pragma once

#include "runtime/scene/Component.h"

class CircleLoading : public Component {
public:
    void OnFrame() override;
    DESCRIBE(CircleLoading, Component)
};
