// Who decides which timed event runs next. The live-ops framework provides it; without one no event starts.
#pragma once

#include "game/core/Provided.h"

class LiveopsScheduler {
public:
    virtual ~LiveopsScheduler() = default;
    virtual void Initialize([[maybe_unused]] std::function<bool(const std::string& questId)> checkConditionComplete) {}
    virtual void CheckStartNewEvent() {}
};

// A special rule of one line. It may change the saved lines before the scheduler looks at them.
class ILiveopsWorkaround {
public:
    virtual ~ILiveopsWorkaround() = default;
    virtual void Activate() = 0;
};
