// The way to the machine's loudspeakers. Never started in headless runs and tests; then everything is silent and takes
// the same time. All voices rest while the game is paused.
#pragma once

#include "runtime/sound/Sound.h"

class Loudspeaker {
public:
    static void Start();
    // A voice that is heard, or -1.
    static int Play(const Sound& sound, bool loop, float volume);
    static void SetVolume(int voice, float volume);
    static void Stop(int voice);  // fades out quickly
};
