// Players who finished the wheel's quest before there was a wheel get one into their storage, once.
#pragma once

#include "runtime/scene/Component.h"

class PirateWheelHelper : public Component {
public:
    static void CheckAddPirateWheel();
    // For a wheel that is only scenery: tells where the real one stands.
    void OnClickInSideMap();

    // Whenever a save is loaded, an island is loaded after it.
    void OnCreated() override { CheckAddPirateWheel(); }

private:
    DESCRIBE(PirateWheelHelper, Component, OnClickInSideMap)
};
