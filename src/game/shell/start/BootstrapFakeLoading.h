// While the online services start, the player sees a bar that moves. It starts them, and the next scene comes as soon as
// they are ready, or after a few seconds without them.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class BootstrapFakeLoading : public Component {
public:
    void OnFirstFrame() override;

private:
    Routine FillBar();

    Handle<Slider> slider;
    Handle<Text> loadingText;
    DESCRIBE(BootstrapFakeLoading, Component, slider, loadingText)
};
