/*
 * Renders a score by adding up its notes in two sample buffers. Play computes the length, has
 * PlayNote render a note in mono from a wavetable or noise, filters and a loudness curve, and lets
 * Add place it in the stereo picture. Reverberation follows once the notes are mixed, and the
 * volume is set last, since both steps before it change the peak. Random seeds are counted up from
 * 1, so a score sounds the same each time it is rendered.
 */
#include "Synth.h"

#include <numbers>
#include <random>

namespace {
constexpr double Turn = 2 * std::numbers::pi;

// Returns the strengths of a wave's partials, up to 16 kHz.
std::vector<double> PartialsOf(const Voice& voice, double frequency) {
    // Partials stated in the score take precedence over the wave. For noise without them the list
    // stays empty, which makes a silent table.
    std::vector<double> partials = voice.partials;
    if (partials.empty() && voice.wave == "sine") partials = {1};
    if (partials.empty())
        for (int n = 1; n <= 40; ++n) {
            const bool odd = n % 2 == 1;
            if (voice.wave == "saw") partials.push_back(0.6 / n);
            // Missing partials are stored as 0 to keep their places, because Tone derives the
            // frequency from the index.
            if (voice.wave == "square") partials.push_back(odd ? 0.8 / n : 0);
            if (voice.wave == "triangle") partials.push_back(odd ? (n % 4 == 1 ? 0.8 : -0.8) / (n * n) : 0);
        }
    // A tone of 440 Hz keeps up to 36 partials. Those above half the sample rate would come back
    // as false lower tones. The fundamental stays, however high the note.
    partials.resize(std::min(partials.size(), std::size_t(std::max(1.0, 16000 / frequency))));
    return partials;
}

// A wavetable: one period of a tone, read with interpolation.
class Tone {
public:
    // The table has one entry more than a period has steps. It repeats the beginning, so that
    // interpolation after the last step needs no wrapping.
    Tone(const std::vector<double>& partials) : period(Size + 1) {
        for (std::size_t n = 0; n < partials.size(); ++n)
            if (partials[n] != 0)
                for (std::size_t i = 0; i <= Size; ++i) period[i] += float(partials[n] * std::sin(Turn * double(n + 1) * double(i) / Size));
    }
    double At(double phase) const {
        const double place = (phase - std::floor(phase)) * Size;
        // The difference above can round up to 1 for a phase just below a whole number; the limit
        // keeps index + 1 inside the table.
        const std::size_t index = std::min(std::size_t(place), Size - 1);
        return std::lerp(double(period[index]), double(period[index + 1]), place - double(index));
    }

private:
    static constexpr std::size_t Size = 1024;
    std::vector<float> period;
};

// A low-pass filter with two stages, for a steeper effect.
class LowPassFilter {
public:
    double Next(double in, double frequency) {
        // The share of the remaining distance covered in one sample, about 0.13 for a cutoff of
        // 1000 Hz.
        const double part = 1 - std::exp(-Turn * std::min(frequency, 20000.0) / SampleRate);
        first += part * (in - first);
        second += part * (first - second);
        return second;
    }

private:
    double first = 0, second = 0;
};

// The level rises in a straight line, then falls towards `sustain`. The factor 4 leaves e^-4,
// about 2 % of the distance, after `decay` seconds.
double LoudnessAt(const Voice& voice, double time, double held) {
    const auto whileHeld = [&](double t) {
        // An attack of 0 does not get here, so there is no division by zero.
        if (t < voice.attack) return t / voice.attack;
        return voice.sustain + (1 - voice.sustain) * std::exp(-(t - voice.attack) * 4 / std::max(voice.decay, 0.001));
    };
    if (time < held) return whileHeld(time);
    const double fading = (time - held) / std::max(voice.release, 0.001);
    // The release starts from the level actually reached, so a note that ends during its attack
    // does not jump. Halfway through, a quarter of that level is left.
    return whileHeld(held) * (1 - fading) * (1 - fading);
}

// Returns the samples of one note, including its release.
std::vector<float> PlayNote(const Voice& voice, const Note& note, double tempo, std::uint32_t seed) {
    // Two beats at a tempo of 120 last 1 s, and pitch 81 is 880 Hz.
    const double held = note.length * 60 / tempo, frequency = 440 * std::exp2((note.pitch - 69) / 12);
    const Tone tone(PartialsOf(voice, frequency));
    std::minstd_rand random(seed);
    LowPassFilter low, high;
    double phase = 0, secondPhase = 0.3;
    std::vector<float> sound(std::size_t((held + voice.release) * SampleRate));
    for (std::size_t i = 0; i < sound.size(); ++i) {
        const double time = double(i) / SampleRate, passed = std::min(1.0, time / held);
        // The vibrato swings five times a second and takes a third of a second to reach its full
        // depth.
        const double bend = voice.bend * passed + voice.vibrato * std::sin(Turn * 5 * time) * std::min(1.0, time * 3);
        const double step = frequency * std::exp2(bend / 12) / SampleRate;
        // The phase is summed up step by step. Computing it from the time would make it jump
        // whenever the bend changes the frequency.
        phase += step;
        secondPhase += step * std::exp2(voice.detune / 12);
        double value = voice.wave == "noise" ? 2.0 * random() / random.max() - 1 : tone.At(phase);
        if (voice.detune != 0) value = (value + tone.At(secondPhase)) / 2;
        // The cutoff moves by equal ratios: from 8000 to 2000 Hz, it is at 4000 halfway.
        if (voice.low < 20000 || voice.lowEnd < 20000) value = low.Next(value, voice.low * std::pow(voice.lowEnd / voice.low, passed));
        // Subtracting the low part leaves the high one.
        if (voice.high > 0) value -= high.Next(value, voice.high);
        sound[i] = float(value * LoudnessAt(voice, time, held));
    }
    return sound;
}

// Adds a note to the sound. In a loop, samples beyond the end continue at the beginning.
void Add(Samples& to, const std::vector<float>& sound, std::size_t start, bool loop, const Voice& voice) {
    // The angle runs from 0 to 90 degrees, so the squares of both factors add up to the same sum
    // everywhere. In the middle, each side gets about 0.71 of the volume.
    const auto left = float(voice.volume * std::cos((voice.pan + 1) * Turn / 8)),
               right = float(voice.volume * std::sin((voice.pan + 1) * Turn / 8));
    for (std::size_t i = 0; i < sound.size(); ++i) {
        const std::size_t at = loop ? (start + i) % to.left.size() : start + i;
        if (at >= to.left.size()) break;
        to.left[at] += sound[i] * left;
        to.right[at] += sound[i] * right;
    }
}

// Adds the reverberation of a small room: eight delay lines with feedback.
void AddRoom(std::vector<float>& samples, double share, bool loop, int offset) {
    // Collected apart from the samples, so that the delay lines are fed the original sound and not
    // each other's echoes.
    std::vector<float> reverb(samples.size());
    for (const int path : {1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617}) {
        // The offset gives the two sides different delays, which makes the echo differ between
        // left and right.
        std::vector<float> delay(std::size_t(path + offset));
        float muffled = 0;
        std::size_t at = 0;
        for (int pass = loop ? 0 : 1; pass < 2; ++pass)  // a loop starts with the reverberation of its own end
            for (std::size_t i = 0; i < samples.size(); ++i) {
                const float out = delay[at];
                muffled = out * 0.75f + muffled * 0.25f;
                // An echo loses a fifth of its strength and some of its treble on every trip, so
                // the feedback dies away.
                delay[at] = samples[i] + muffled * 0.8f;
                at = (at + 1) % delay.size();
                if (pass == 1) reverb[i] += out;
            }
    }
    for (std::size_t i = 0; i < samples.size(); ++i) samples[i] += float(share) * reverb[i] / 8;
}

void SetVolume(Samples& samples, double volume) {
    float peak = 0;
    for (const auto* side : {&samples.left, &samples.right})
        for (const float sample : *side) peak = std::max(peak, std::abs(sample));
    for (auto* side : {&samples.left, &samples.right})
        for (float& sample : *side) sample *= peak > 0 ? float(volume) / peak : 0;
}
}

Samples Play(const Score& score) {
    // A loop keeps exactly this length, as its tails wrap around. Otherwise the sound is extended
    // until the last notes have faded.
    double length = score.beats * 60 / score.tempo;
    if (!score.loop)
        for (const Voice& voice : score.voices)
            length = std::max(length, (voice.notes.back().start + voice.notes.back().length) * 60 / score.tempo + voice.release);
    if (!score.loop && score.room > 0) length += 0.4;

    Samples samples;
    samples.left.resize(std::size_t(length * SampleRate));
    samples.right.resize(samples.left.size());
    std::uint32_t seed = 1;
    for (const Voice& voice : score.voices) {
        // The key holds just pitch and length, so the cache has to be renewed for each voice.
        std::map<std::pair<double, double>, std::vector<float>> known;  // cache for repeated tones; noise is generated anew each time
        for (const Note& note : voice.notes) {
            std::vector<float>& sound = known[{note.pitch, note.length}];
            if (sound.empty() || voice.wave == "noise") sound = PlayNote(voice, note, score.tempo, seed);
            Add(samples, sound, std::size_t(note.start * 60 / score.tempo * SampleRate), score.loop, voice);
            ++seed;
        }
    }
    if (score.room > 0) {
        AddRoom(samples.left, score.room, score.loop, 0);
        AddRoom(samples.right, score.room, score.loop, 23);
    }
    SetVolume(samples, score.volume);
    return samples;
}
