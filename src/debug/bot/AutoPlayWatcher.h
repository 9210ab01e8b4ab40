// Shows a tester how long the bot's last tick took, and its longest one.
#pragma once

#include "runtime/scene/Component.h"

class Text;

class AutoPlayWatcher : public Component {
public:
    void OnFrame() override;

private:
    Handle<Text> textTime, textTimePeak;
    float timer = 0.75f;  // until the texts are written anew
    float peak = 0;
    DESCRIBE(AutoPlayWatcher, Component, textTime, textTimePeak)
};
