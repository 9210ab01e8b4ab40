// Fades in softly each time it appears, and never catches a finger: hands that point at something, and hints.
#pragma once

#include "runtime/scene/Component.h"

class FadeInHand : public Component {
public:
    void OnEnabled() override;
    DESCRIBE(FadeInHand, Component)
};
