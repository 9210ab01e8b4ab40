// An event that can take its turn on a line.
#pragma once

#include "runtime/base/Handle.h"

class ILiveopsController : public Referable {
public:
    virtual std::string ID() const = 0;  // as lines name it; empty without a configuration
    virtual int Duration() const = 0;    // minutes; -1 without a configuration
    virtual void StartEvent(int lineId) = 0;
    // The line says that it is running: the game was closed meanwhile, or the player's data replaced.
    virtual void ContinueEvent(int lineId) = 0;
    // Forgets what it holds in memory; the line keeps its record.
    virtual void Dispose() = 0;
};
