// Opens web pages and uses the clipboard. Without a window, both are only recorded.
#pragma once

#include "runtime/base/Standard.h"

class Desktop {
public:
    // Opens the player's browser or mail program. Returns false if the address is not http, https or mailto.
    static bool OpenPage(const std::string& address);
    static const std::vector<std::string>& OpenedPages();  // in this run

    static void Copy(const std::string& text);
    static const std::string& Copied();  // the last text in this run
};
