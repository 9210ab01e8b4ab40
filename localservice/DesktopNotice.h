// A notification on the desktop of whoever runs this process.
#pragma once

#include <string>

struct DesktopNotice {
    std::string title, body;

    // False without a session bus, or when nobody on it shows notifications.
    bool Show() const;
};
