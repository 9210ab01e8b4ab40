// For panels that cover the bottom of the screen: fades out the HUD's bottom bar while its object is shown.
#pragma once

#include "runtime/scene/Component.h"

class HudBarHider : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    DESCRIBE(HudBarHider, Component)
};
