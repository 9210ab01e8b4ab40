#pragma once

// The testers' bot: plays the main quests of the island by itself, through the operations that taps call. It is a state
// machine: "None" while it is idle, and one state for each kind of work. While it is idle it chooses a quest; it keeps no
// plan from one task to the next.

#include "runtime/scene/Singleton.h"
#include "runtime/scene/StateMachine.h"

class AutoPlayController : public StateMachine, public Singleton<AutoPlayController> {
public:
    static constexpr std::string_view idle = "None";

    static inline PerRun<bool> active;
    static inline PerRun<float> timeExecuteTick;  // milliseconds that the last tick took

    // Seconds of game time between two ticks of a task.
    static float& DelayPerClick() { return pace->delayPerClick; }

private:
    struct Pace {
        float delayPerClick = 0.75f;
    };
    static inline PerRun<Pace> pace;
};
