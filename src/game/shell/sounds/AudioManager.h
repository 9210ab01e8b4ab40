// Plays music and sounds, and stores the player's settings for them. Playing an empty sound, or any sound before this manager has
// started, does nothing.
//
//     AudioManager::PlaySfx(clickClip);
#pragma once

#include "game/core/GameManager.h"
#include "runtime/sound/AudioSource.h"

class Button;

class AudioManager : public GameManager {
public:
    void Initialize() override;

    // --- The player's settings ---
    static bool Music();  // off until the intro is over
    static void SetMusic(bool on);
    static bool SFX();
    static void SetSFX(bool on);
    static bool Vibration();            // unused so far
    static void SetVibration(bool on);  // unused so far

    // A looping sound is repeated as often as it fits completely into `duration` seconds. With 0, it plays until it is stopped or the
    // next scene is loaded.
    static void PlaySfx(const Sound& clip, bool isLoop = false, float duration = 0);
    static void PlayOneShot(const Sound& clip) { PlaySfx(clip); }  // unused so far
    static void StopSfx(const Sound& clip);
    static void StopAllSfx();
    static void SetSfxVolume(float amount);  // of the looping sounds that are playing

    // Stops the current music and fades the new one in. Does nothing if that music is already playing.
    static void PlayMusic(const Sound& clip, bool isLoop = true);
    static Sound CurrentMusic();

    // Fades out the music and the looping sounds while an ad plays, and back in afterwards, as far as the player has them turned on.
    static void ForceMuteAll();
    static void RestoreVolume();

private:
    void PlayClick(Button& button);
    void PlayLoop(const Sound& clip, float duration);
    void StopLoops(const std::function<bool(const AudioSource&)>& which);
    void StopLoopsOfOldScene(const std::string& newScene);
    void FadeMusicOut();
    void FadeLoops(float volume);

    Handle<SceneObject> sources;
    Handle<AudioSource> musicSource;
    Handle<AudioSource> sfxSource;
    std::vector<Handle<AudioSource>> loops;
};
