/*
 * Tests music and sound effects with only the audio manager running, not the whole game. Most
 * checks read the audio sources in the scene after some simulated time. The memory test also
 * starts real playback, because sound data is held and released there, and a last test searches
 * the content files.
 */
#include <sanitizer/allocator_interface.h>

#include <thread>

#include "game/core/Managers.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/sound/Loudspeaker.h"
#include "tests/support/GameTest.h"

namespace {
struct AudioManagerTest : GameTest {
    AudioManagerTest() {
        Managers::Start({{{"AudioManager"}}});
        Play(100ms);
    }
    static AudioSource& Music() { return *FindByName("MusicSource")->Get<AudioSource>(); }
    // Two children of Sounds are permanent and not loops, so they are subtracted.
    static int Loops() { return int(FindByName("Sounds")->Children().size()) - 2; }
};

TEST_F(AudioManagerTest, MusicEnabledDuringFadeOutKeepsPlaying) {
    EXPECT_FALSE(Music().IsPlaying()) << "music is off for new players";
    AudioManager::SetMusic(true);
    Play(2s);
    AudioManager::SetMusic(false);
    // Half a second ends in the middle of the fade-out. The 2 s after switching on again would
    // reveal an old fade that still runs on and stops the music.
    Play(500ms);
    AudioManager::SetMusic(true);
    Play(2s);
    EXPECT_TRUE(Music().IsPlaying());
    EXPECT_EQ(Music().Volume(), 1);
}

TEST_F(AudioManagerTest, ReplacedMusicFreesItsMemory) {
    // The dummy driver lets SDL play without sound hardware. It must be chosen before the
    // loudspeaker starts.
    setenv("SDL_AUDIODRIVER", "dummy", true);
    Loudspeaker::Start();
    AudioManager::SetMusic(true);
    const auto megabytesWhile = [this](const char* music) {
        AudioManager::PlayMusic(Sound::Find(music));
        std::this_thread::sleep_for(300ms);  // the audio device runs in real time
        Step();
        return double(__sanitizer_get_current_allocated_bytes()) / 1e6;
    };
    const double first = megabytesWhile("island_1");
    for (const char* other : {"island_2", "island_3", "island_4"}) {
        megabytesWhile(other);
        AudioManager::ForceMuteAll();  // as during an ad
        Play(1500ms);
        AudioManager::RestoreVolume();
    }
    // The same track plays as in the first measurement, so memory should be back within 5 MB.
    // Tracks that were kept after being replaced would add up.
    EXPECT_NEAR(megabytesWhile("island_1"), first, 5);
}

TEST_F(AudioManagerTest, LoopWithTimeLimitPlaysOnlyWholeRounds) {
    const Sound saw = Sound::Find("chop");
    const double round = saw.Seconds();
    // A limit of 2.5 rounds allows two whole ones. Both loops therefore run at 1.9 rounds, and
    // only the unlimited one is left at 2.2.
    AudioManager::PlaySfx(saw, true, float(round * 2.5));
    AudioManager::PlaySfx(saw, true);
    Play(std::chrono::duration<double>(round * 1.9));
    EXPECT_EQ(Loops(), 2);
    Play(std::chrono::duration<double>(round * 0.3));
    EXPECT_EQ(Loops(), 1);
    AudioManager::SetSfxVolume(0.25f);
    EXPECT_EQ(FindByName("Sounds/chop")->Get<AudioSource>()->Volume(), 0.25f);
    EXPECT_EQ(FindByName("SFXSource")->Get<AudioSource>()->Volume(), 1);
    Scenes::Load("Meadow");
    Play(200ms);
    EXPECT_EQ(Loops(), 0) << "loops stop when the scene changes";
}

// A bare AudioSource plays even if the player has switched sounds off.
TEST(SceneSoundsTest, ScenesContainNoBareAudioSource) {
    for (const auto& file : std::filesystem::recursive_directory_iterator("content"))
        if (file.path().extension() == ".xml") EXPECT_THAT(*Files::Read(file), Not(testing::HasSubstr("<AudioSource"))) << file.path();
}
}
