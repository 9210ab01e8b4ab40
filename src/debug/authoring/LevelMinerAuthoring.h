// For whoever lays out levels of the egg mine: writes what lies in the earth now as the text of its level.
#pragma once

#include "runtime/scene/Component.h"

class LevelMinerAuthoring : public Component {
public:
    // Into "texts/LevelMiner" of the content folder that is looked into first.
    void SaveLevelToJson();

private:
    DESCRIBE(LevelMinerAuthoring, Component, SaveLevelToJson)
};
