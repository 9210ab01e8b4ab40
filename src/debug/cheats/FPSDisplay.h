// Shows the frames per second: green from 30, yellow from 10, red below.
#pragma once

#include "runtime/ui/Text.h"

class FPSDisplay : public Component {
public:
    void OnFirstFrame() override { timeleft = updateInterval; }
    void OnFrame() override;

private:
    void ShowReading(int framesPerSecond);

    float updateInterval = 0.5f;  // seconds of game time between two updates
    Handle<Text> txtFPS;

    float accum = 0;  // sum of the frame rates since the last update
    int frames = 0;
    float timeleft = 0;
    std::string sb;  // reused, to avoid allocations
    DESCRIBE(FPSDisplay, Component, updateInterval, txtFPS)
};
