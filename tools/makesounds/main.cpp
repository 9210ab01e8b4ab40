// makesounds SCORE.json SOUND.wav: plays a score into a file.
#include "Synth.h"

#include <cstdio>
#include <fstream>

namespace {
void Write(const std::filesystem::path& path, const Samples& samples) {
    std::vector<std::int16_t> data;
    for (std::size_t i = 0; i < samples.left.size(); ++i)
        for (const float sample : {samples.left[i], samples.right[i]})
            data.push_back(std::int16_t(std::lround(std::clamp(sample, -1.0f, 1.0f) * 32767)));

    const auto bytes = std::uint32_t(data.size() * sizeof data[0]);
    const struct {
        char riff[4] = {'R', 'I', 'F', 'F'};
        std::uint32_t size;
        char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        std::uint32_t formatSize = 16;
        std::uint16_t pcm = 1, channels = 2;
        std::uint32_t rate = SampleRate, bytesPerSecond = SampleRate * 4;
        std::uint16_t bytesPerFrame = 4, bits = 16;
        char data[4] = {'d', 'a', 't', 'a'};
        std::uint32_t dataSize;
    } head = {.size = bytes + 36, .dataSize = bytes};
    static_assert(sizeof head == 44);

    std::ofstream file(path, std::ios::binary);
    file.write(reinterpret_cast<const char*>(&head), sizeof head);
    file.write(reinterpret_cast<const char*>(data.data()), bytes);
    if (!file.flush()) throw GameError(path.string() + ": cannot be written");
}
}

int main(int count, char** arguments) {
    if (count != 3) {
        std::fprintf(stderr, "usage: makesounds SCORE.json SOUND.wav\n");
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
