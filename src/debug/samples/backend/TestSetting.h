// The scene "TestSetting": the log tells in which order settings, configuration and login come.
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
