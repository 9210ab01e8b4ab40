// Whether the game on this device is the game of a cloud account. It is once the player has chosen between the two, and is no
// longer after signing in anew, or when the device has lost its game or an island. Until then nothing is posted by itself.
#pragma once

#include "runtime/base/Standard.h"

class CloudChoice {
public:
    static bool IsSettledFor(std::string_view userId);
    // Both are on the disk when they return.
    static void Settle(std::string_view userId);
    static void Reopen();
};
