// A gift box on the lighthouse's track. While it is closed, a tap tells what it holds.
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
