// Shows the version of the game, for bug reports. After one second, the player's user type is appended.
#pragma once

#include "runtime/scene/Component.h"

class VersionText : public Component {
public:
    void OnFirstFrame() override { StartRoutine(ShowVersion()); }

private:
    Routine ShowVersion();
    DESCRIBE(VersionText, Component)
};
