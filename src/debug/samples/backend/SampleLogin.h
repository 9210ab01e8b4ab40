// Logs in if a sample scene was opened directly.
#pragma once

#include "runtime/scene/Component.h"

class SampleLogin : public Component {
public:
    // Requests the configuration first.
    static void LogIn();
    void OnFirstFrame() override;

private:
    DESCRIBE(SampleLogin, Component)
};
