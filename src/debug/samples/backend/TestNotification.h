// Controls the scene "TestNotification": shows which notification has started the game.
#pragma once

#include "runtime/ui/Text.h"

class TestNotification : public Component {
public:
    void OnFirstFrame() override;

private:
    Handle<Text> txtLog;
    DESCRIBE(TestNotification, Component, txtLog)
};
