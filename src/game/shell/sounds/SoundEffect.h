// Sound that a scene plays by wiring an event to `Play`. Silent if the player has turned sounds off.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class SoundEffect : public Component {
public:
    void Play();

private:
    Sound clip;
    DESCRIBE(SoundEffect, Component, clip, Play)
};
