// System toast. Desktops have none, so the message is shown by Notify, for as long as a short toast on a phone (2 seconds).
#pragma once

#include "game/shell/popups/Notify.h"

class AndroidToast {
public:
    static void ShowToast(const std::string& message) { Notify::Instance()->Show(message, 2); }
};
