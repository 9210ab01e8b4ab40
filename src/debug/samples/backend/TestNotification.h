// The scene "TestNotification": shows which notification has opened this run.
#pragma once

#include "runtime/ui/Text.h"

class TestNotification : public Component {
public:
    void OnFirstFrame() override;

private:
    Handle<Text> txtLog;
    DESCRIBE(TestNotification, Component, txtLog)
};
