// The platform's question whether the game may show notifications. The game draws it.
#pragma once

#include "game/shell/platform/SystemDialog.h"

class PermissionDialog : public SystemDialog {
public:
    static void Ask(std::function<void(bool allows)> then);
    void Answer(bool allows);

private:
    std::function<void(bool)> onAnswer;
    DESCRIBE(PermissionDialog, SystemDialog, Answer)
};
