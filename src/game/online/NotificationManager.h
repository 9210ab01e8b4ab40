// Reports which notification brought the player back into the game.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class NotificationManager {
public:
    // Called once, by the scene "Bootstrap".
    static void Start();
    static inline PerRun<Event<std::string>> onLog;
    static inline PerRun<Event<std::string>> onException;
};
