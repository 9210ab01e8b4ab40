// How much one visit bears, and that everything is told once, whatever comes between.
#include "game/story/Herald.h"

#include "debug/playthrough/Reader.h"
#include "game/save/events/DataWrapperNews.h"
#include "game/shell/scenes/SceneController.h"
#include "tests/support/WithEverything.h"

namespace {
using testing::AllOf, testing::HasSubstr, testing::Not;

template<class Base>
class Listening : public Base {
protected:
    // Reads what he is told, until it has been quiet for so long.
    std::string Listen(std::chrono::seconds quiet = 5s) {
        Reader player;
        for (auto left = quiet; left > 0s; left -= 1s) {
            if (player.ReadOn()) left = quiet;
            for (int frame = 0; frame < 60; ++frame) {
                this->Step();
                player.Watch();
            }
        }
        return player.Story();
    }
};

class HeraldTest : public Listening<WithMinigames<GameTest>> {
protected:
    void StartOnABusyDay() {
        Bring("smash", Clock::UnixNow(), 2 * day);
        Bring("Merge_Farm", Clock::UnixNow(), 5 * day);
        LetHeraldSpeak();
        StartGameAt({.level = 8, .quests = {"q7_03"}});
    }
};

TEST_F(HeraldTest, TellsOneThingAStartAndTheNextOneAfterThreeMinutes) {
    StartOnABusyDay();
    EXPECT_THAT(Listen(), AllOf(HasSubstr("Egg Smash"), Not(HasSubstr("Farm")))) << "what ends first is told first";
    Play(60s);
    SceneController::Instance().ReloadHome();
    PlayUntilScene("MAP_1");
    EXPECT_EQ(Listen(60s), "") << "a voyage brings nothing new";
    EXPECT_THAT(Listen(70s), HasSubstr("A Farm of Our Own"));
    EXPECT_EQ(Listen(200s), "");
}

TEST_F(HeraldTest, WhoTapsTheIconFirstIsToldAndComesIn) {
    StartOnABusyDay();
    *Herald::silence = 600;
    std::erase(DataController::Data().tutorials, "tut_smash_easter");
    PlayerPrefController::SkipTutorial = false;
    Press("LowerStrip/Smash");
    HearOfTheStart();
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
    EXPECT_FALSE(Herald::IsUnheard("smash"));
    EXPECT_TRUE(Herald::IsUnheard("Merge_Farm"));
}

TEST_F(HeraldTest, WhoTapsAnotherIconRightAfterAPopupIsToldOfThatOneToo) {
    StartOnABusyDay();
    HearOfTheStart();
    Press("LowerStrip/Farm");
    HearOfTheStart();
    Play(1s);
    EXPECT_FALSE(Herald::IsUnheard("Merge_Farm"));
}

// Whatever happens to him in between.
class EndsTest : public HeraldTest, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(KilledAfterTaps, EndsTest, testing::Range(0, 3));

TEST_P(EndsTest, AreToldTogetherAndPaidOnce) {
    StartGameAt({.level = 8});
    LetHeraldSpeak();
    const std::pair<const char*, CountObject> events[] = {{"smash", {"m_21", 7}}, {"Merge_Farm", {"m_22", 9}}, {"egg_miner", {}}};
    for (const auto& [event, prize] : events) {
        EndedEvent ended{.kind = "minigame", .event = event, .nameKey = Editions::Get(event).Row().look + "_name"};
        if (prize) {
            ended.prizes = {prize};
            ended.owed = {DataWrapperReward::Owe({{prize}, event})};
        }
        Herald::Ended(ended);
    }
    Reader player;
    for (int taps = 0; taps < GetParam(); Play(1s)) taps += player.ReadOn();
    Save();
    KillAndRestart();
    const std::string told = Listen();
    if (GetParam() < 2) EXPECT_EQ(told, "StartAndEndUI 'Egg Mine' 1, RewardPanel 'For you!' 1");
    else EXPECT_EQ(told, "");
    EXPECT_EQ(Owned("m_21"), 7);
    EXPECT_EQ(Owned("m_22"), 9);
    EXPECT_THAT(DataWrapperNews::GetEnded(), testing::IsEmpty());
}

// --- All that runs for a time ---

class UntilItIsHeardTest : public Listening<WithEverything<GameTest>>, public testing::WithParamInterface<const char*> {
protected:
    void ReturnAfter(bool isKilled) {
        const auto folders = Content::Folders();  // with the calendar
        DataController::CheckSaveData(true);
        if (isKilled) Kill();
        else RunTest::Restart();
        Content::SetFolders(folders);
        Strings::Select("en");
        RemoteSettings::Activate();
        StartGame();
    }
};
INSTANTIATE_TEST_SUITE_P(, UntilItIsHeardTest,
                         testing::Values("smash", "merge_valentine", "liveops_dice", "card_album", "tut_garden_3", "reduce_energy"),
                         [](const auto& info) { return std::string(info.param); });

// The game dies or is left after each tap of the introduction: it comes again from its first word until it was heard to its end.
TEST_P(UntilItIsHeardTest, ABeginningIsToldAgain) {
    const std::string event = GetParam();
    StartWithEverything();
    LetHeraldSpeak();
    for (int taps = 0; taps < 12; ++taps) {
        DataController::Data().unheardEvents = {event};
        DataController::SaveData(false);
        *Herald::silence = 0;
        Reader player;
        for (int done = 0, seconds = 0; done < taps && seconds < 30 && Herald::IsUnheard(event); ++seconds, Play(1s))
            done += player.ReadOn();
        if (!Herald::IsUnheard(event)) break;
        ReturnAfter(taps % 2 == 0);
        EXPECT_TRUE(Herald::IsUnheard(event)) << taps;
    }
    Listen();
    EXPECT_FALSE(Herald::IsUnheard(event));
}
}
