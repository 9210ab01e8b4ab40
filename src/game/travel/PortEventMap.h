// The rock off the home island on which a gate to the event islands opens. An event island's time counts from when the port
// first finds it open, whether the player sails there or not.
#pragma once

#include "runtime/scene/Component.h"

class PortEventMap : public Component {
public:
    // Looks anew at what is open; wired to what opens an island while the player is at home.
    void Refresh();

    void OnEnabled() override { Refresh(); }

private:
    static void StartClocks();

    Handle<SceneObject> portal;
    DESCRIBE(PortEventMap, Component, portal, Refresh)
};
