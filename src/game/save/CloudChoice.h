// Stores whether the player has chosen between the game on this device and the one in their cloud account. Until then, nothing is uploaded
// automatically. The choice is open again after the player has signed in or out, and when this device starts a new game or loses an island.
#pragma once

#include "runtime/base/Standard.h"

class CloudChoice {
public:
    static bool IsMadeFor(std::string_view userId);
    // Both return after the change was written to disk.
    static void Save(std::string_view userId);
    static void Reopen();
};
