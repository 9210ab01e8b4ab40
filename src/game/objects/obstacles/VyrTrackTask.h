// Marks an obstacle whose clearing is reported to the backend as a task, with its start and end.
#pragma once

#include "runtime/scene/Component.h"

class VyrTrackTask : public Component {
    DESCRIBE(VyrTrackTask, Component)
};
