// Plays sounds: music, a saw in the workshop, a click.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class AudioSource : public Component {
public:
    void SetClip(Sound newClip) { clip = std::move(newClip); }
    const Sound& Clip() const { return clip; }
    void SetLoop(bool on) { loop = on; }
    float Volume() const { return volume; }
    void SetVolume(float newVolume);
    // There is one fade at a time: a new one stops the old one, without its end action.
    Tween FadeTo(float target, float seconds);

    void Play();  // from the beginning
    void Stop();
    bool IsPlaying() const;
    void PlayOneShot(const Sound& sound) const;  // in addition to its own clip

    void OnEnabled() override;
    void OnDisabled() override;

private:
    Sound clip;
    bool loop = false;
    float volume = 1;
    bool playOnEnable = false;
    int voice = -1;
    bool started = false;
    double startedAt = 0;
    Tween fade;
    DESCRIBE(AudioSource, Component, clip, loop, volume, playOnEnable, Play, Stop)
};
