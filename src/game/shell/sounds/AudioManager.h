// The game's music and sounds, with the player's switches for both. Before it has started, and for empty sounds, nothing
// is heard.
//
//     AudioManager::PlaySfx(clickClip);
#pragma once

#include "game/core/GameManager.h"
#include "runtime/sound/AudioSource.h"

class Button;

class AudioManager : public GameManager {
public:
    void Initialize() override;

    // --- The player's switches ---
    static bool Music();
    static void SetMusic(bool on);
    static bool SFX();
    static void SetSFX(bool on);
    static bool Vibration();            // unused so far
    static void SetVibration(bool on);  // unused so far

    // A looping sound is heard for as many whole rounds as fit into `duration`; without one, until it is stopped or the
    // next scene is loaded.
    static void PlaySfx(const Sound& clip, bool isLoop = false, float duration = 0);
    static void StopSfx(const Sound& clip);
    static void StopAllSfx();
    static void SetSfxVolume(float amount);  // of the loops that are playing

    // Fades over to another music; the one that is playing already goes on.
    static void PlayMusic(const Sound& clip, bool isLoop = true);
    static Sound CurrentMusic();

    // Silence while an advertisement plays, and back to what the player has set.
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
