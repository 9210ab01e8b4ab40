#include <SDL_mixer.h>
#include <atomic>
#include <sndfile.hh>
#include <thread>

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
    Mix_Chunk* samples = nullptr;  // loaded when the sound is first played; loops are streamed instead
    ~Clip() {
        if (samples) Mix_FreeChunk(samples);
    }
};

namespace {
constexpr int voices = 32;
constexpr int fadeMilliseconds = 150;  // a sound that ends abruptly crackles
constexpr int rate = 44100;

// A soft limiter. The sum of all sounds can exceed full scale, which would crackle, so loud samples only approach it.
float SoftLimit(float sample) {
    constexpr float untouched = 0.7f, room = 1 - untouched;
    const float excess = std::abs(sample) - untouched;
    return excess <= 0 ? sample : std::copysign(untouched + room * excess / (room + excess), sample);
}

// Looping sounds can last minutes, so they are streamed from the disk: the mixer channel loops a silent chunk, and this
// effect overwrites it with decoded samples.
void StreamLoop(int, void* stream, int bytes, void* reader) {
    SndfileHandle& file = *static_cast<SndfileHandle*>(reader);
    std::span samples(static_cast<float*>(stream), std::size_t(bytes) / sizeof(float));
    while (!samples.empty()) {
        auto count = file.read(samples.data(), sf_count_t(samples.size()));
        if (count == 0 && file.seek(0, SEEK_SET) == 0) count = file.read(samples.data(), sf_count_t(samples.size()));
        if (count == 0) return;  // the file was truncated
        samples = samples.subspan(std::size_t(count));
    }
}
void Close(int, void* reader) { delete static_cast<SndfileHandle*>(reader); }

int PlayLoop(const std::filesystem::path& file) {
    static std::array<Uint8, 4096> silence{};
    static Mix_Chunk moment{.abuf = silence.data(), .alen = silence.size(), .volume = MIX_MAX_VOLUME};
    const int voice = Mix_PlayChannel(-1, &moment, -1);
    if (voice >= 0) Mix_RegisterEffect(voice, StreamLoop, Close, new SndfileHandle(file));
    return voice;
}

struct Output {
    bool open = false;
    Subscription pause;
    std::atomic<float> targetVolume = 1, currentVolume = 1;  // volume of the whole output: target and current value; 0 while paused

    ~Output() {
        if (!open) return;
        Mix_HaltChannel(-1);
        Mix_CloseAudio();
    }
};
PerRun<Output> output;

// Called for the mixed samples before they are played.
void Finish(void* of, Uint8* stream, int bytes) {
    Output& all = *static_cast<Output*>(of);
    const float from = all.currentVolume, to = all.targetVolume;
    const std::span samples(reinterpret_cast<float*>(stream), std::size_t(bytes) / sizeof(float));
    for (std::size_t i = 0; i < samples.size(); ++i)
        samples[i] = SoftLimit(samples[i]) * std::lerp(from, to, float(i) / float(samples.size()));
    all.currentVolume = to;
}

// Fades out before all channels pause. An unplugged device never reports back, so this waits at most 200 ms.
void Pause(bool paused) {
    output->targetVolume = paused ? 0 : 1;
    if (!paused) return Mix_Resume(-1);
    for (int i = 0; i < 10 && output->currentVolume > 0; ++i) std::this_thread::sleep_for(std::chrono::milliseconds(20));
    Mix_Pause(-1);
}
}

Sound Sound::Find(std::string_view key) {
    static PerRun<std::map<std::string, Sound, std::less<>>> known;
    if (const auto found = known->find(key); found != known->end()) return found->second;
    const std::string path = "sounds/" + std::string(key);
    auto file = Content::Find(path + ".ogg");
    if (!file) file = Content::Find(path + ".wav");
    if (!file) return {};
    Sound sound;
    sound.clip = std::make_shared<Clip>();
    sound.clip->key = key;
    sound.clip->file = *file;
    sound.clip->seconds = double(SndfileHandle(*file).frames()) / rate;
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
    if (Mix_OpenAudioDevice(rate, AUDIO_F32SYS, 2, 1024, nullptr, 0) != 0) {  // exactly this format: streamed loops are not converted
        LogWarning(std::string("[Sound] no audio device, so the game is silent: ") + Mix_GetError());
        return;
    }
    Mix_AllocateChannels(voices);
    Mix_SetPostMix(Finish, &*output);
    output->open = true;
    output->pause = Frame::OnPause().Listen(Pause);
}

int Loudspeaker::Play(const Sound& sound, bool loop, float volume) {
    if (!sound || !output->open) return -1;
    if (!loop && !sound.clip->samples) sound.clip->samples = Mix_LoadWAV(sound.clip->file.c_str());
    const int voice = loop ? PlayLoop(sound.clip->file) : Mix_PlayChannel(-1, sound.clip->samples, 0);
    SetVolume(voice, volume);
    return voice;
}

void Loudspeaker::SetVolume(int voice, float volume) {
    if (voice >= 0 && output->open) Mix_Volume(voice, int(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
}

void Loudspeaker::Stop(int voice) {
    if (voice < 0 || !output->open) return;
    if (Mix_Volume(voice, -1) > 0) Mix_FadeOutChannel(voice, fadeMilliseconds);
    else Mix_HaltChannel(voice);  // SDL_mixer would not fade a silent channel, but play on
}
