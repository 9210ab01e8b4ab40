// A notification on the desktop of the user who runs this process.
#pragma once

#include <string>

struct DesktopNotice {
    std::string title, body;

    // Returns false if there is no D-Bus session, or no program in it that shows notifications.
    bool Show() const;
};
