// makesounds SCORE.json SOUND: renders a score to a WAV or Ogg file.
#include "Synth.h"

#include <cstdio>
#include <sndfile.hh>

namespace {
void Write(const std::filesystem::path& path, const Samples& samples) {
    const int format = path.extension() == ".ogg" ? SF_FORMAT_OGG | SF_FORMAT_VORBIS : SF_FORMAT_WAV | SF_FORMAT_PCM_16;
    SndfileHandle file(path, SFM_WRITE, format, 2, SampleRate);
    std::vector<float> moment;  // interleaved stereo, written in blocks: the encoder cannot take a whole tune at once
    for (std::size_t i = 0; i < samples.left.size(); ++i) {
        moment.insert(moment.end(), {samples.left[i], samples.right[i]});
        if (moment.size() < 8192 && i + 1 < samples.left.size()) continue;
        file.write(moment.data(), sf_count_t(moment.size()));
        moment.clear();
    }
    file = {};  // closes the file; a full disk is only noticed by reading the file again
    if (SndfileHandle(path).frames() != std::ssize(samples.left)) throw GameError(path.string() + ": cannot be written");
}
}

int main(int count, char** arguments) {
    if (count != 3) {
        std::fprintf(stderr, "usage: makesounds SCORE.json SOUND\n");
        return 2;
    }
    try {
        Write(arguments[2], Play(ReadScore(arguments[1])));
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
