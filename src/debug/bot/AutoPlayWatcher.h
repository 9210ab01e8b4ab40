// Shows the duration of the bot's last tick, and of its longest one.
#pragma once

#include "runtime/scene/Component.h"

class Text;

class AutoPlayWatcher : public Component {
public:
    void OnFrame() override;

private:
    Handle<Text> textTime, textTimePeak;
    float timer = 0.75f;  // seconds until the next update
    float peak = 0;
    DESCRIBE(AutoPlayWatcher, Component, textTime, textTimePeak)
};
