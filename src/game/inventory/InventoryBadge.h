// The badge for a new pick box that the player has not seen yet. The HUD and the inventory show it.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class InventoryBadge {
public:
    static bool IsOn();
    static void Set(bool on);
    static inline PerRun<Event<>> onChanged;
};
