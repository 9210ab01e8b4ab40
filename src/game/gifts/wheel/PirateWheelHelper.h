// Adds a wheel of fortune to the storage of players who finished its quest before the wheel existed. Does so only once.
#pragma once

#include "runtime/scene/Component.h"

class PirateWheelHelper : public Component {
public:
    static void CheckAddPirateWheel();
    // Called for a wheel that is only scenery: shows a message that says where the real one is.
    void OnClickInSideMap();

    // Every island has this component, so the next one that is loaded also brings the wheel to an old save.
    void OnCreated() override { CheckAddPirateWheel(); }

private:
    DESCRIBE(PirateWheelHelper, Component, OnClickInSideMap)
};
