// The backend's information about a newer version of the game.
#pragma once

#include "runtime/base/Json.h"

struct UpdateInfo {
    int forceUpdate = 0;  // 1: the installed version may no longer be played
    std::string version;
    std::string message;
    std::string link;
    FIELDS(UpdateInfo, forceUpdate, version, message, link)
};
