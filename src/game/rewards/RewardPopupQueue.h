// Shows reward popups one at a time: the next one opens when the previous one has closed. This is separate from the
// popup queue, whose commands open reward popups and wait for `IsIdle`.
#pragma once

#include "game/shell/popups/Popup.h"

class RewardPopupQueue {
public:
    // Opens a popup and returns it. Not called if the scene was unloaded in the meantime.
    using Opener = std::function<Handle<Popup>()>;

    // Opens the popup at once, or when all earlier ones have closed.
    static void Add(Opener open);
    // Called when a popup has closed; opens the next one.
    static void OnClosed(const Popup& popup);
    static bool IsIdle();
};
