// The audio output. Headless runs and most tests do not start it; sounds are then silent, but take the same time. While the
// game is paused, all sounds are paused, too.
#pragma once

#include "runtime/sound/Sound.h"

class Loudspeaker {
public:
    static void Start();
    // Returns the mixer channel that plays the sound, or -1.
    static int Play(const Sound& sound, bool loop, float volume);
    static void SetVolume(int voice, float volume);
    static void Stop(int voice);  // fades out quickly
};
