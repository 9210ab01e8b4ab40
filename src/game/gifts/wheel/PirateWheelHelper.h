// Adds a wheel of fortune to the storage of players who finished its quest before the wheel existed. Does so only once.
#pragma once

#include "runtime/scene/Component.h"

class PirateWheelHelper : public Component {
public:
    static void CheckAddPirateWheel();
    // Called for a wheel that is only scenery: shows a message that says where the real one is.
    void OnClickInSideMap();

    // Enough to check every save, because an island is loaded after each of them.
    void OnCreated() override { CheckAddPirateWheel(); }

private:
    DESCRIBE(PirateWheelHelper, Component, OnClickInSideMap)
};
