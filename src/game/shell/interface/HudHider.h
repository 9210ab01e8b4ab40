// Hides the HUD and the quest list while its object is shown. Add it to objects that need the whole screen.
#pragma once

#include "runtime/scene/Component.h"

class HudHider : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    DESCRIBE(HudHider, Component)
};
