// Who decides which timed event runs next. The live-ops framework provides it; without one no event starts.
#pragma once

#include "game/core/Provided.h"

struct LiveopsOrderEntry {
    std::string id;
    int delay = 0;  // minutes until the next one
};

class LiveopsScheduler {
public:
    virtual ~LiveopsScheduler() = default;
    virtual void Initialize([[maybe_unused]] std::function<bool(const std::string& questId)> checkConditionComplete) {}
    virtual void CheckStartNewEvent() {}
    virtual std::vector<LiveopsOrderEntry> GetLineOrder([[maybe_unused]] int lineId) { return {}; }
};

// A special rule of one line. It may change the saved lines before the scheduler looks at them.
class ILiveopsWorkaround {
public:
    virtual ~ILiveopsWorkaround() = default;
    virtual void Activate() = 0;
};
