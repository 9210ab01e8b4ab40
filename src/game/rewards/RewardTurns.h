// Reward popups take turns among themselves: the next one opens when the one before has left the screen. They do not
// stand in the popup queue, whose commands open them and wait for `IsIdle`.
#pragma once

#include "game/shell/popups/Popup.h"

class RewardTurns {
public:
    // Opens a popup and tells which. It is not called when the scene has gone meanwhile.
    using Opener = std::function<Handle<Popup>()>;

    // At once, if nobody is ahead.
    static void Take(Opener open);
    // For a popup that is off the screen.
    static void Pass(const Popup& popup);
    static bool IsIdle();
};
