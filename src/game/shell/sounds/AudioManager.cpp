/*
 * Keeps one music source, one source for single sounds and a separate source for each looping
 * sound, all under a persistent object. The static functions look up the running manager and do
 * nothing audible without it, while the setters store the player's choice either way. Settings
 * live in Preferences and are read anew at each use. Turning sounds off silences running loops
 * without ending them.
 */
#include "game/shell/sounds/AudioManager.h"

#include "game/core/Managers.h"
#include "game/shell/sounds/ButtonAudioClick.h"
#include "runtime/base/Preferences.h"
#include "runtime/scene/Scene.h"
#include "runtime/ui/Button.h"

namespace {
const ManagerRegistration<AudioManager> registration("AudioManager");

constexpr std::string_view musicKey = "music_audio", sfxKey = "sfx_audio", vibrationKey = "vibration_audio";
constexpr float fadeSeconds = 1;
constexpr float fullVolume = 1;

// `otherwise` is the answer as long as nothing is stored; the setters write 0 or 1.
bool IsOn(std::string_view key, bool otherwise) { return Preferences::GetInt(key, otherwise) == 1; }

// Each source gets an object of its own, so that StopLoops can destroy one loop without touching
// the others.
AudioSource& NewSource(SceneObject& parent, const std::string& name) {
    SceneObject& object = parent.GetScene()->NewObject(name);
    object.SetParent(&parent);
    return object.Add<AudioSource>();
}
}

void AudioManager::Initialize() {
    sources = &Scenes::Active()->NewObject("Sounds");
    // The sources must outlive the scene that happens to be active now.
    Scenes::MakePersistent(*sources);
    sfxSource = &NewSource(*sources, "SFXSource");
    musicSource = &NewSource(*sources, "MusicSource");
    musicSource->SetClip(Sound::Find("default"));
    musicSource->SetLoop(true);
    if (Music()) musicSource->Play();
    Scenes::onLoaded->Add(this, &AudioManager::StopLoopsOfOldScene);
    Button::onAnyClick->Add(this, &AudioManager::PlayClick);
}

bool AudioManager::Music() { return IsOn(musicKey, false); }
bool AudioManager::SFX() { return IsOn(sfxKey, true); }
bool AudioManager::Vibration() { return IsOn(vibrationKey, true); }
void AudioManager::SetVibration(bool on) { Preferences::SetInt(vibrationKey, on); }

void AudioManager::SetMusic(bool on) {
    Preferences::SetInt(musicKey, on);
    const Handle<AudioManager> manager = GetManager<AudioManager>();
    if (!manager || !manager->musicSource) return;  // the manager reads the setting when it starts
    // Play comes first because FadeMusicOut stops the source at its end, and a fade alone would
    // not start it again.
    if (on) {
        manager->musicSource->Play();
        manager->musicSource->FadeTo(fullVolume, fadeSeconds).Ease(EaseKind::InQuad);
    } else manager->FadeMusicOut();
}

void AudioManager::SetSFX(bool on) {
    Preferences::SetInt(sfxKey, on);
    if (const Handle<AudioManager> manager = GetManager<AudioManager>()) manager->FadeLoops(on ? fullVolume : 0);
}

void AudioManager::PlaySfx(const Sound& clip, bool isLoop, float duration) {
    const Handle<AudioManager> manager = GetManager<AudioManager>();
    if (!manager || !manager->sfxSource || !clip || !SFX()) return;
    if (isLoop) manager->PlayLoop(clip, duration);
    else manager->sfxSource->PlayOneShot(clip);
}

void AudioManager::PlayClick(Button& button) {
    const Handle<ButtonAudioClick> own = button.Get<ButtonAudioClick>();
    // A button with its own component but no clip passes an empty sound, which PlaySfx drops; that
    // is how a button is made silent.
    PlaySfx(own ? own->ClickClip() : Sound::Find("click"));
}

void AudioManager::PlayLoop(const Sound& clip, float duration) {
    AudioSource& source = NewSource(*sources, clip.Key());
    source.SetClip(clip);
    source.SetLoop(true);
    source.Play();
    loops.push_back(&source);
    if (duration <= 0) return;
    // Only whole rounds are played: 10 seconds of a 3-second clip give 3 rounds, so the loop stops
    // after 9 seconds.
    const double rounds = std::floor(duration / clip.Seconds());
    // Compares the source and not the clip, so that another loop of the same sound plays on.
    DelayInvoke([this, played = Handle(&source)] { StopLoops([&](const AudioSource& source) { return &source == played.Peek(); }); },
                clip.Seconds() * rounds);
}

void AudioManager::StopSfx(const Sound& clip) {
    // Single sounds are not in `loops` and play to their end.
    if (const Handle<AudioManager> manager = GetManager<AudioManager>())
        manager->StopLoops([&](const AudioSource& source) { return source.Clip() == clip; });
}

void AudioManager::StopAllSfx() {
    if (const Handle<AudioManager> manager = GetManager<AudioManager>()) manager->StopLoops([](const AudioSource&) { return true; });
}

void AudioManager::StopLoopsOfOldScene(const std::string& newScene) {
    // An overlay scene leaves the island loaded, so its loops go on; any other new scene ends
    // them.
    if (const auto scene = Scenes::Find(newScene); !scene || !scene->IsOverlay()) StopAllSfx();
}

void AudioManager::SetSfxVolume(float amount) {
    if (const Handle<AudioManager> manager = GetManager<AudioManager>())
        for (const Handle<AudioSource>& source : manager->loops) source->SetVolume(amount);
}

void AudioManager::StopLoops(const std::function<bool(const AudioSource&)>& which) {
    // The object is destroyed and its handle dropped in one step, since the other functions use
    // the entries of `loops` without checking them.
    std::erase_if(loops, [&](const Handle<AudioSource>& source) {
        if (!which(*source)) return false;
        Destroy(source->Object());
        return true;
    });
}

void AudioManager::PlayMusic(const Sound& clip, bool isLoop) {
    const Handle<AudioManager> manager = GetManager<AudioManager>();
    // Asking for the clip that is already set returns here, so the music is not restarted.
    if (!manager || !manager->musicSource || !clip || manager->musicSource->Clip() == clip) return;
    AudioSource& music = *manager->musicSource;
    music.Stop();
    music.SetClip(clip);
    music.SetLoop(isLoop);
    // The clip is set even while music is off, so that SetMusic can later start the right one.
    if (Music()) music.Play();
    music.SetVolume(0);
    music.FadeTo(fullVolume, fadeSeconds).Ease(EaseKind::OutQuad);
}

Sound AudioManager::CurrentMusic() {
    const Handle<AudioManager> manager = GetManager<AudioManager>();
    return manager && manager->musicSource ? manager->musicSource->Clip() : Sound();
}

void AudioManager::ForceMuteAll() {
    const Handle<AudioManager> manager = GetManager<AudioManager>();
    if (!manager) return;
    // Leaves the stored settings alone, which is what lets RestoreVolume read them back.
    manager->FadeMusicOut();
    manager->FadeLoops(0);
}

void AudioManager::RestoreVolume() {
    SetMusic(Music());
    SetSFX(SFX());
}

void AudioManager::FadeMusicOut() {
    // The callback captures the source's handle and not the manager.
    musicSource->FadeTo(0, fadeSeconds).Ease(EaseKind::OutQuad).OnEnd([music = musicSource] { music->Stop(); });
}

void AudioManager::FadeLoops(float volume) {
    // The loops keep running at volume 0, so a later fade can bring them back.
    for (const Handle<AudioSource>& source : loops) source->FadeTo(volume, fadeSeconds).Ease(EaseKind::OutQuad);
}
