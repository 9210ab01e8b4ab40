// Logs in for a sample scene that was opened by itself.
#pragma once

#include "runtime/scene/Component.h"

class SampleLogin : public Component {
public:
    // Asks for the configuration first.
    static void LogIn();
    void OnFirstFrame() override;

private:
    DESCRIBE(SampleLogin, Component)
};
