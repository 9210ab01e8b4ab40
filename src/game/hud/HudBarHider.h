// On a panel that covers the bottom of the screen: while it is shown, the HUD's bottom bar is faded out.
#pragma once

#include "runtime/scene/Component.h"

class HudBarHider : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    DESCRIBE(HudBarHider, Component)
};
