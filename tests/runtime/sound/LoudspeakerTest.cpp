#include <thread>

#include "runtime/sound/Loudspeaker.h"
#include "tests/support/RunTest.h"

using LoudspeakerTest = RunTest;

// What one would hear, as SDL writes it into a file.
TEST_F(LoudspeakerTest, ManySoundsAtOnceAreLoudAndDoNotCrackle) {
    const std::filesystem::path recording = folder / "recording";
    setenv("SDL_AUDIODRIVER", "disk", true);
    setenv("SDL_DISKAUDIOFILE", recording.c_str(), true);
    Loudspeaker::Start();
    for (int i = 0; i < 20; ++i) Loudspeaker::Play(Sound::Find("coin"), false, 1);
    std::this_thread::sleep_for(400ms);
    Restart();
    unsetenv("SDL_AUDIODRIVER");

    const std::string bytes = *Files::Read(recording);
    std::vector<float> samples(bytes.size() / sizeof(float));
    std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(float));
    ASSERT_FALSE(samples.empty());
    float loudest = 0;
    for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
    EXPECT_GT(loudest, 0.8f);
    EXPECT_LT(loudest, 1);
}
