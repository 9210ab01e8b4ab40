// Rotating ring that indicates loading.
#pragma once

#include "runtime/scene/Component.h"

class CircleLoading : public Component {
public:
    void OnFrame() override;
    DESCRIBE(CircleLoading, Component)
};
