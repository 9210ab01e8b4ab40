// Adds a wheel of fortune to the storage of players who finished its quest before the wheel existed. Does so only once.
#pragma once

#include "runtime/scene/Component.h"

class PirateWheelHelper : public Component {
public:
    static void CheckAddPirateWheel();
    // Called for a wheel that is only scenery: shows a message that says where the real one is.
    void OnClickInSideMap();

    // This reaches every saved game, because an island is always loaded after it.
    void OnCreated() override { CheckAddPirateWheel(); }

private:
    DESCRIBE(PirateWheelHelper, Component, OnClickInSideMap)
};
