// The version of the game, for reports; a second later with the player's class.
#pragma once

#include "runtime/scene/Component.h"

class VersionText : public Component {
public:
    void OnFirstFrame() override { StartRoutine(ShowVersion()); }

private:
    Routine ShowVersion();
    DESCRIBE(VersionText, Component)
};
