// Lets its button be heard when it is pressed.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class ButtonAudioClick : public Component {
public:
    void OnFirstFrame() override;

private:
    void OnClick();

    Sound clickClip = Sound::Find("click");
    DESCRIBE(ButtonAudioClick, Component, clickClip)
};
