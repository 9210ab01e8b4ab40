// Starts the online services and loads the next scene when they are ready, or after a few seconds without them. Meanwhile it
// shows a progress bar that moves at a fixed speed.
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
