// The platform's question whether the game may show notifications. The game draws it.
#pragma once

#include "game/shell/platform/PlatformWindow.h"

class PermissionDialog : public PlatformWindow {
public:
    static void Ask(std::function<void(bool allows)> then);
    void Answer(bool allows);

private:
    std::function<void(bool)> onAnswer;
    DESCRIBE(PermissionDialog, PlatformWindow, Answer)
};
