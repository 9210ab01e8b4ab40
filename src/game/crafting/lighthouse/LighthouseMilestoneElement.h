// A gift box on the lighthouse's progress bar. A tap on a closed box shows its content.
#pragma once

#include "game/crafting/lighthouse/LighthouseProgress.h"
#include "runtime/ui/Text.h"

class LighthouseMilestoneElement : public Component {
public:
    void InitData(int threshold, std::function<void()> onClick);
    void UpdateStatus(const LighthouseProgress& progress, bool isNext);
    void OnClickShowInfo();

private:
    int point = 0;
    std::function<void()> onShowInfo;
    Handle<SceneObject> boxClose, boxOpen;
    Handle<Text> pointText;
    DESCRIBE(LighthouseMilestoneElement, Component, boxClose, boxOpen, pointText, OnClickShowInfo)
};
