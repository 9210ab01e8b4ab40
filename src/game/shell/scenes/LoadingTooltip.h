// Shows random tips on the loading screen, a new one every two seconds.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Text.h"

class LoadingTooltip : public Component {
public:
    void OnFirstFrame() override { StartRoutine(ShowTips()); }

private:
    Routine ShowTips();

    Handle<Text> textTooltip;
    DESCRIBE(LoadingTooltip, Component, textTooltip)
};
