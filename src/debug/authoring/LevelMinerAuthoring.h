// For designing the levels of the egg mine: writes what is in the earth now to the text of the current level.
#pragma once

#include "runtime/scene/Component.h"

class LevelMinerAuthoring : public Component {
public:
    // Writes to "texts/LevelMiner" in the content folder that is searched first.
    void SaveLevelToJson();

private:
    DESCRIBE(LevelMinerAuthoring, Component, SaveLevelToJson)
};
