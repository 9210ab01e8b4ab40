#include "runtime/sound/AudioSource.h"

#include "runtime/base/Clock.h"
#include "runtime/sound/Loudspeaker.h"

REGISTER(AudioSource)

void AudioSource::SetVolume(float newVolume) {
    volume = newVolume;
    if (IsPlaying()) Loudspeaker::SetVolume(voice, volume);
}

Tween AudioSource::FadeTo(float target, float seconds) {
    fade.Stop();
    fade = Tween::Value(this, volume, target, seconds, [this](float now) { SetVolume(now); }).Ease(EaseKind::Linear).RealTime();
    return fade;
}

void AudioSource::Play() {
    Stop();
    if (!clip) return;
    voice = Loudspeaker::Play(clip, loop, volume);
    started = true;
    startedAt = Clock::RealSeconds();
}

void AudioSource::Stop() {
    if (IsPlaying()) Loudspeaker::Stop(voice);
    started = false;
    voice = -1;
}

bool AudioSource::IsPlaying() const { return started && (loop || Clock::RealSeconds() < startedAt + clip.Seconds()); }

void AudioSource::PlayOneShot(const Sound& sound) const { Loudspeaker::Play(sound, false, volume); }

void AudioSource::OnEnabled() {
    if (playOnEnable) Play();
}
void AudioSource::OnDisabled() { Stop(); }
