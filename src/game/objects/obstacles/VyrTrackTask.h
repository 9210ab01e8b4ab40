// Marks an obstacle whose clearing the backend hears of, as a task that begins and ends.
#pragma once

#include "runtime/scene/Component.h"

class VyrTrackTask : public Component {
    DESCRIBE(VyrTrackTask, Component)
};
