// Shows how many frames a real second has: green from 30, yellow from 10, red below.
#pragma once

#include "runtime/ui/Text.h"

class FPSDisplay : public Component {
public:
    void OnFirstFrame() override { timeleft = updateInterval; }
    void OnFrame() override;

private:
    void ShowReading(int framesPerSecond);

    float updateInterval = 0.5f;  // seconds of game time between two readings
    Handle<Text> txtFPS;

    float accum = 0;  // the rates of all frames since the last reading
    int frames = 0;
    float timeleft = 0;
    std::string sb;  // kept for its memory
    DESCRIBE(FPSDisplay, Component, updateInterval, txtFPS)
};
