// The portal near the home island that leads to the event islands. The time of an event island starts when the player is at home and has
// reached the island's quest and level, even if the player does not travel there.
#pragma once

#include "runtime/scene/Component.h"

class PortEventMap : public Component {
public:
    // Updates the portal. Connected to everything that can open an event island while the player is at home.
    void Refresh();

    void OnEnabled() override { Refresh(); }

private:
    static void StartClocks();

    Handle<SceneObject> portal;
    DESCRIBE(PortEventMap, Component, portal, Refresh)
};
