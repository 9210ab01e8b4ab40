// A sound that scenes play by wiring an event to `Play`. It obeys the player's switch for sounds.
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
