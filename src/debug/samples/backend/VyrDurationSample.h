// Controls the scene "VyrDurationScene": the key S starts a task, C reports that it can be completed, E ends it. Logs how long it took.
#pragma once

#include "debug/samples/backend/SampleKeys.h"
#include "runtime/scene/Component.h"

class VyrDurationSample : public Component {
public:
    void OnCreated() override;
    void OnFrame() override;
    void OnPause(bool paused) override;

private:
    std::string currentLevel = "1";
    std::vector<std::string> taskNames{"quest_1", "quest_2", "quest_3"};
    std::optional<SampleKeys> keys;
    DESCRIBE(VyrDurationSample, Component, currentLevel, taskNames)
};
