// Controls the scene "TestEventBatch": sends events before and after the first login of a device. Deletes all preferences at the start.
#pragma once

#include "runtime/scene/Component.h"

class TestEventBatch : public Component {
public:
    void Login();
    void SendEvent();

    void OnFirstFrame() override;

private:
    DESCRIBE(TestEventBatch, Component, Login, SendEvent)
};
