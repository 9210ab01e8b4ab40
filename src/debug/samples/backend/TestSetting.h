// Controls the scene "TestSetting": logs the order in which settings, configuration and login arrive.
#pragma once

#include "runtime/scene/Component.h"

class TestSetting : public Component {
public:
    void SetAdjust() {}

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    DESCRIBE(TestSetting, Component, SetAdjust)
};
