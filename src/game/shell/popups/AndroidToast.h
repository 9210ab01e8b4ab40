// The toast of the system that the game runs on. A desktop has none, so the game's own shows the message, for as long as
// a short one of the system's would stay.
#pragma once

#include "game/shell/popups/Notify.h"

class AndroidToast {
public:
    static void ShowToast(const std::string& message) { Notify::Instance()->Show(message, 2); }
};
