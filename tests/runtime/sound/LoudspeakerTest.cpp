#include <thread>

#include "runtime/sound/Loudspeaker.h"
#include "tests/support/RunTest.h"

namespace {
class LoudspeakerTest : public RunTest {
protected:
    LoudspeakerTest() {
        setenv("SDL_AUDIODRIVER", "disk", true);
        setenv("SDL_DISKAUDIOFILE", recording.c_str(), true);
        Loudspeaker::Start();
    }
    ~LoudspeakerTest() override { unsetenv("SDL_AUDIODRIVER"); }

    // Waits until this many more seconds of sound are recorded. The clock is not used, because recording falls behind on a busy machine.
    void Hear(double seconds) const {
        const double end = double(std::filesystem::file_size(recording)) + seconds * samplesASecond * sizeof(float);
        while (double(std::filesystem::file_size(recording)) < end) std::this_thread::sleep_for(5ms);
    }
    // Ends the run, and returns all samples that were played. SDL records them to a file.
    std::vector<float> Recorded() {
        Restart();
        const std::string bytes = *Files::Read(recording);
        std::vector<float> samples(bytes.size() / sizeof(float));
        std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(float));
        return samples;
    }

    static constexpr int samplesASecond = 2 * 44100;
    const std::filesystem::path recording = folder / "recording";
};
}

TEST_F(LoudspeakerTest, ManySoundsAtOnceAreLoudButNotClipped) {
    for (int i = 0; i < 20; ++i) Loudspeaker::Play(Sound::Find("coin"), false, 1);
    Hear(0.4);
    float loudest = 0;
    for (const float sample : Recorded()) loudest = std::max(loudest, std::abs(sample));
    EXPECT_GT(loudest, 0.8f);
    EXPECT_LT(loudest, 1);
}

TEST_F(LoudspeakerTest, PauseFadesSoundOutAndResumeContinuesMusic) {
    Loudspeaker::Play(Sound::Find("waterfall"), true, 1);
    for (const bool isPaused : {true, false}) {
        Hear(0.3);
        Frame::Pause(isPaused);
    }
    Hear(0.3);

    constexpr int tenthOfASecond = samplesASecond / 10;
    const std::vector<float> heard = Recorded();
    const auto isHeard = [](float sample) { return sample != 0; };
    const auto begin = std::ranges::find_if(heard, isHeard);
    const auto silence = std::search_n(begin, heard.end(), tenthOfASecond, 0.0f);
    ASSERT_GT(silence - begin, tenthOfASecond);
    EXPECT_TRUE(std::all_of(silence - 20, silence, [](float sample) { return std::abs(sample) < 0.005f; }));
    EXPECT_TRUE(std::any_of(silence, heard.end(), isHeard));
}

TEST_F(LoudspeakerTest, LoopRepeatsWithoutGap) {
    const Sound clock = Sound::Find("ticking");
    Loudspeaker::Play(clock, true, 1);
    Hear(2.2 * clock.Seconds());
    const std::vector<float> heard = Recorded();
    const auto begin = std::ranges::find_if(heard, [](float sample) { return sample != 0; });
    const auto round = std::ptrdiff_t(std::lround(clock.Seconds() * samplesASecond));
    ASSERT_GT(heard.end() - begin, 2 * round);
    EXPECT_TRUE(std::equal(begin, begin + round, begin + round));
}
