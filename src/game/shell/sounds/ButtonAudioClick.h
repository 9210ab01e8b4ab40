// Gives a button a sound of its own in place of the usual click; without a clip it is silent.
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
