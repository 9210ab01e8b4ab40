// Writes into the log what the game knows about this machine.
#pragma once

#include "runtime/scene/Component.h"

class DeviceInfoTest : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(DeviceInfoTest, Component)
};
