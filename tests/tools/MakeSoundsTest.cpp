#include "ToolTest.h"

class MakeSoundsTest : public ToolTest {
protected:
    std::string Play(const std::string& score) {
        Write("song.json", score);
        return Run(MAKESOUNDS, "song.json song.wav");
    }

    // Returns the samples of the result, left and right alternating.
    std::vector<std::int16_t> Samples() {
        std::ifstream file(folder / "song.wav", std::ios::binary);
        std::string bytes((std::istreambuf_iterator<char>(file)), {});
        std::vector<std::int16_t> samples((bytes.size() - 44) / 2);
        std::memcpy(samples.data(), bytes.data() + 44, samples.size() * 2);
        return samples;
    }
};

TEST_F(MakeSoundsTest, LoopLengthMatchesNotesAndReleaseWrapsAround) {
    ASSERT_EQ(Play(R"({"tempo": 120, "loop": true, "volume": 0.5, "voices": [{"release": 0.2, "sustain": 1, "notes": "-:3 a4"}]})"), "");
    const auto samples = Samples();
    ASSERT_EQ(samples.size(), 2 * 44100 * 2u);
    const auto loudest = [&](double from, double to) {
        return *std::max_element(samples.begin() + long(from * 88200), samples.begin() + long(to * 88200));
    };
    EXPECT_NEAR(loudest(0, 2), 16384, 50);
    EXPECT_GT(loudest(0, 0.1), 5000);
    EXPECT_EQ(loudest(0.25, 1.4), 0);
}

TEST_F(MakeSoundsTest, FormRepeatsSectionsWithChosenVoices) {
    const auto played = [this](const std::string& score) {
        EXPECT_EQ(Play("{\"tempo\": 240, " + score), "");
        return Samples();
    };
    EXPECT_EQ(played(R"("form": ["verse: flute harp", "end: harp", "verse: flute"],
                        "sections": {"verse": {"chords": "F Dm", "tune": ["a4:3 c5 |", "d5:4"]}, "end": {"chords": "C2:2 Bb:2"}},
                        "voices": [{"name": "flute", "notes": "tune"}, {"name": "harp", "lowest": "e3", "notes": "1+5 8"}]})"),
              played(R"("voices": [{"notes": "a4:3 c5 d5:4 -:4 a4:3 c5 d5:4"},
                                   {"notes": "f3+c4 f4 f3+c4 f4 d4+a3 d5 d4+a3 d5 c4+g3 c5 bb3+f3 bb4 -:8"}]})"));
}

TEST_F(MakeSoundsTest, FailedWriteIsReported) {
    Write("song.json", R"({"voices": [{"wave": "noise", "sustain": 1, "notes": "c4:20"}]})");
    EXPECT_EQ(Run("trap '' XFSZ; ulimit -f 100; " MAKESOUNDS, "song.json song.ogg"), "song.ogg: cannot be written\n");
}

TEST_F(MakeSoundsTest, ErrorsContainFileAndLine) {
    const std::pair<const char*, const char*> cases[] = {
        {R"("voices": [{"notes": "c4 h4"}])", R"("h4" is not a note such as c4, f#5 or eb3)"},
        {R"("voices": [{"notes": "c4:x"}])", R"("c4:x" needs a length such as c4:0.5)"},
        {R"("voices": [{"wave": "flute", "notes": "c4"}])", R"("flute" is not a wave (sine, triangle, square, saw or noise))"},
        {R"("voices": [{"wave": "sine"}])", "a voice needs notes"},
        {R"("form": ["chorus: flute"], "voices": [{"notes": "c4"}])", R"(there is no section "chorus")"},
        {R"("form": ["verse: flute"], "sections": {"verse": {"chords": "F"}}, "voices": [{"notes": "c4"}])",
         R"(there is no voice "flute")"},
        {R"("form": ["verse: flute"], "sections": {"verse": {"chords": "F Am7"}}, "voices": [{"notes": "c4"}])",
         R"("Am7" is not a chord such as F, Bbm or A2)"},
        {R"("form": ["verse: flute"], "sections": {"verse": {"chords": "F", "tune": "a4:3"}}, "voices": [{"name": "flute", "notes": "tune"}])",
         "3 beats of notes do not fit into 4 beats of chords"},
        {R"("form": ["verse: flute"], "voices": [{"name": "flute", "at": 8, "notes": "c4"}])", R"(unknown member "at")"},
    };
    for (const auto& [score, complaint] : cases)
        EXPECT_EQ(Play("{\"tempo\": 90,\n" + std::string(score) + "}"), "song.json:2: " + std::string(complaint) + "\n");
    EXPECT_EQ(Play("{\"volume\": 1.5, \"voices\": [{\"notes\": \"c4\"}]}"), "song.json:1: \"volume\" should be from 0 to 1\n");
}
