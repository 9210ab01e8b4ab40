// What the game hands to the programs around it. Without a window it is only remembered.
#pragma once

#include "runtime/base/Standard.h"

class Desktop {
public:
    // In the player's browser or mail program. False for every address that is not http, https or mailto.
    static bool OpenPage(const std::string& address);
    static const std::vector<std::string>& OpenedPages();  // in this run

    static void Copy(const std::string& text);
    static const std::string& Copied();  // last in this run
};
