// A short discount's icon in the HUD. They take turns in a loop; the holder of the icons asks each whether it is its turn.
#pragma once

#include "runtime/base/Routine.h"

class IMiniEventController {
public:
    virtual ~IMiniEventController() = default;
    // Shows what is running or may be had once more, begins what is due, or takes its icon away.
    virtual Routine IECheckEnable() = 0;
    virtual std::string EventName() const = 0;
};
