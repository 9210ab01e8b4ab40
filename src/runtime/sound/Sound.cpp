#include <SDL_mixer.h>

#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Run.h"
#include "runtime/sound/Loudspeaker.h"

struct Sound::Clip {
    std::string key;
    std::filesystem::path file;
    double seconds = 0;
    Mix_Chunk* samples = nullptr;  // loaded when it is first heard
    ~Clip() {
        if (samples) Mix_FreeChunk(samples);
    }
};

namespace {
constexpr int voices = 32;
constexpr int fadeMilliseconds = 150;  // a wave that breaks off cracks
constexpr int rate = 44100;
constexpr double headerBytes = 44, bytesPerSample = 2;

// Voices add up, and beyond full scale they would crackle: what is loud comes ever closer to it instead.
float Limited(float sample) {
    constexpr float untouched = 0.7f, room = 1 - untouched;
    const float excess = std::abs(sample) - untouched;
    return excess <= 0 ? sample : std::copysign(untouched + room * excess / (room + excess), sample);
}

void LimitAll(void*, Uint8* stream, int bytes) {
    const std::span samples(reinterpret_cast<float*>(stream), std::size_t(bytes) / sizeof(float));
    std::ranges::transform(samples, samples.begin(), Limited);
}

std::vector<int> VoicesOf(const Mix_Chunk* samples) {
    std::vector<int> playing;
    for (int voice = 0; voice < voices; ++voice)
        if (Mix_Playing(voice) && Mix_GetChunk(voice) == samples) playing.push_back(voice);
    return playing;
}

struct Output {
    bool open = false;
    std::vector<Mix_Chunk*> unloaded;  // and still fading out
    Subscription pause, beat;

    void FreeWhatIsSilent() {
        std::erase_if(unloaded, [](Mix_Chunk* samples) {
            if (!VoicesOf(samples).empty()) return false;
            Mix_FreeChunk(samples);
            return true;
        });
    }
    ~Output() {
        if (!open) return;
        Mix_HaltChannel(-1);
        FreeWhatIsSilent();
        Mix_CloseAudio();
    }
};
PerRun<Output> output;
}

Sound Sound::Find(std::string_view key) {
    static PerRun<std::map<std::string, Sound, std::less<>>> known;
    if (const auto found = known->find(key); found != known->end()) return found->second;
    const auto file = Content::Find("sounds/" + std::string(key) + ".wav");
    if (!file) return {};
    Sound sound;
    sound.clip = std::make_shared<Clip>();
    sound.clip->key = key;
    sound.clip->file = *file;
    sound.clip->seconds = std::max(0.0, (double(std::filesystem::file_size(*file)) - headerBytes) / (bytesPerSample * rate));
    known->emplace(key, sound);
    return sound;
}

void Sound::Request(std::string key, std::function<void(Sound)> then) {
    MainThread::Post([key = std::move(key), then = std::move(then)] { then(Find(key)); });
}

const std::string& Sound::Key() const {
    static const std::string none;
    return clip ? clip->key : none;
}
double Sound::Seconds() const { return clip ? clip->seconds : 0; }

void ReadAttribute(AttributeReader& reader, std::string_view text, Sound& sound) {
    sound = Sound::Find(text);
    if (!sound && !text.empty()) reader.Fail("there is no sound " + std::string(text));
}

void Loudspeaker::Start() {
    if (Mix_OpenAudio(rate, AUDIO_F32SYS, 2, 1024) != 0) {
        LogWarning(std::string("[Sound] silent: ") + Mix_GetError());
        return;
    }
    Mix_AllocateChannels(voices);
    Mix_SetPostMix(LimitAll, nullptr);
    output->open = true;
    output->beat = Frame::On(Frame::Late).Listen([] { output->FreeWhatIsSilent(); });
    output->pause = Frame::OnPause().Listen([](bool paused) { paused ? Mix_Pause(-1) : Mix_Resume(-1); });
}

int Loudspeaker::Play(const Sound& sound, bool loop, float volume) {
    if (!sound || !output->open) return -1;
    if (!sound.clip->samples) sound.clip->samples = Mix_LoadWAV(sound.clip->file.c_str());
    if (!sound.clip->samples) return -1;
    const int voice = Mix_PlayChannel(-1, sound.clip->samples, loop ? -1 : 0);
    SetVolume(voice, volume);
    return voice;
}

void Loudspeaker::Unload(const Sound& sound) {
    if (!sound || !sound.clip->samples) return;
    for (const int voice : VoicesOf(sound.clip->samples)) Stop(voice);
    output->unloaded.push_back(std::exchange(sound.clip->samples, nullptr));
}

void Loudspeaker::SetVolume(int voice, float volume) {
    if (voice >= 0 && output->open) Mix_Volume(voice, int(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
}

void Loudspeaker::Stop(int voice) {
    if (voice >= 0 && output->open) Mix_FadeOutChannel(voice, fadeMilliseconds);
}
