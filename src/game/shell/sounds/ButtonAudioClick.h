// Replaces the default click sound of a button. Without a clip, the button is silent.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class ButtonAudioClick : public Component {
public:
    const Sound& ClickClip() const { return clickClip; }

private:
    Sound clickClip;
    DESCRIBE(ButtonAudioClick, Component, clickClip)
};
