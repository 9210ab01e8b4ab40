// Interface of an event that can run on a line. See LiveopsMetaController.
#pragma once

#include "runtime/base/Handle.h"

class ILiveopsController : public Referable {
public:
    virtual std::string ID() const = 0;  // the event's id in the configuration of the lines; empty if the event itself has no configuration
    virtual int Duration() const = 0;    // minutes; -1 without a configuration
    virtual void StartEvent(int lineId) = 0;
    // Continues an event that is already running in the save, after the game was restarted or the player's data was replaced.
    virtual void ContinueEvent(int lineId) = 0;
    // Clears the event's data in memory. The data saved with the line stays.
    virtual void Dispose() = 0;
};
