// Interface of the HUD icon for one or more mini events. Mini events are short discounts that follow each other in a loop.
#pragma once

#include "runtime/base/Routine.h"

class IMiniEventController {
public:
    virtual ~IMiniEventController() = default;
    // Shows the icon if its event is running or can be restarted. On the home island, starts the event if it is
    // the next one in the loop. Otherwise removes the icon.
    virtual Routine IECheckEnable() = 0;
    virtual std::string EventName() const = 0;
};
