// On whatever needs the whole screen: while it is shown, the HUD and the list of quests are away.
#pragma once

#include "runtime/scene/Component.h"

class HudHider : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    DESCRIBE(HudHider, Component)
};
