// Decides which timed event runs next. The live-ops framework provides the implementation; without it, no event starts.
#pragma once

#include "services/Service.h"

class LiveopsScheduler {
public:
    class Absent;
    virtual ~LiveopsScheduler() = default;
    // Called when a saved game was loaded or replaced: drops the starts planned for the old one.
    virtual void ForgetSchedules() = 0;
    virtual void Initialize(std::function<bool(const std::string& questId)> checkConditionComplete) = 0;
    virtual void CheckStartNewEvent() = 0;
};

class LiveopsScheduler::Absent : public LiveopsScheduler {
public:
    void ForgetSchedules() override {}
    void Initialize(std::function<bool(const std::string&)>) override {}
    void CheckStartNewEvent() override {}
};

// A special rule of one line. It may change the saved lines before the scheduler reads them.
class ILiveopsWorkaround {
public:
    virtual ~ILiveopsWorkaround() = default;
    virtual void Activate() = 0;
};
