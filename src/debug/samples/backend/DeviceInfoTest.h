// Logs all information that the game has about the device.
#pragma once

#include "runtime/scene/Component.h"

class DeviceInfoTest : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(DeviceInfoTest, Component)
};
