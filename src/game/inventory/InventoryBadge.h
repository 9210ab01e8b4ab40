// A new pick box lies in the storehouse, and the player has not looked yet. The HUD and the storehouse both show it.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class InventoryBadge {
public:
    static bool IsOn();
    static void Set(bool on);
    static inline PerRun<Event<>> onChanged;
};
