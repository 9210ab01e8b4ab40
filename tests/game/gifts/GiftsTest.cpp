#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/gifts/wheel/PirateWheel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/story/ArrowFind.h"
#include "tests/support/OnTheFarm.h"
#include "tests/support/WatchAds.h"

namespace {
class GiftsTest : public WithAds<OnTheFarm<GameTest>> {
protected:
    void StartCalendar() {
        StartGameAt({.level = 3, .quests = {"q2_14"}, .changeSave = [](GameData&) { Preferences::Delete("complete_daily_reward"); }});
        Await("Days/Day1");
    }
    void CloseCalendar() {
        Press("DailyRewardPanel/Panel/Close");
        AwaitGone("DailyRewardPanel");
    }
    void PassDays(int days) {
        for (int day = 0; day < days; ++day) {
            Clock::Sleep(86400);
            Play(1.5s);
        }
    }
    void OpenWheel() {
        StartGameAt({.level = 5});
        DataWrapperStorage::AddObjectToStorage("d_57", 1);
        PlaceFromMenu("Stored", "d_57");
        Press("d_57");
    }
    static WheelState& Wheel() { return DataWrapperInfo::CurrentMap().wheelState; }
};
}

TEST_F(GiftsTest, ClosingCalendarAfterThreeDaysClaimsFourGiftsOnce) {
    StartCalendar();
    const int gems = Owned("ss_001");
    PassDays(3);
    CloseCalendar();
    Restart();
    AwaitGone("Curtain");
    Press("RightColumn/Calendar");
    CloseCalendar();
    EXPECT_EQ(DailyRewardCalendar::CountClaimed(), 4);
    EXPECT_EQ(Owned("t_01"), 2);
    EXPECT_EQ(Owned("ss_001"), gems + 5);
}

TEST_F(GiftsTest, CalendarDoesNotCoverGrillThatStartsIt) {
    StartGameAt({.level = 3, .quests = {"q2_13"}, .items = {{"m_22", 6}, {"m_23", 2}}, .changeSave = [](GameData&) {
                     Preferences::Delete("complete_daily_reward");
                 }});
    Look("b_09");
    Tap("b_09");
    Press("Row1/Use");
    Press("Row2/Use");
    AwaitThat([] { return DataWrapperQuest::IsQuestCompleted("q2_14"); }, "the quest for the grill");
    Play(1s);
    EXPECT_FALSE(Exists("DailyRewardPanel"));
    Await("Days/Day1");
}

TEST_F(GiftsTest, CalendarOpensWhenPlayerReturnsToOpenWindowNextDay) {
    StartCalendar();
    CloseCalendar();
    PassDays(1);
    EXPECT_FALSE(Exists("DailyRewardPanel")) << "it must not open while the player is away";
    Pointer::Move(Pointer::Position() + Vector2{9, 0});
    Await("DailyRewardPanel/Panel/Close");
    CloseCalendar();
    EXPECT_EQ(DailyRewardCalendar::CountClaimed(), 2);
}

TEST_F(GiftsTest, ClaimedCalendarGiftSurvivesKillAndTutorialRestart) {
    StartCalendar();
    PassDays(2);
    DailyRewardCalendar::Claim(1);
    Preferences::Save();  // the game does this from time to time
    Kill();
    StartGame();
    EXPECT_TRUE(DailyRewardCalendar::IsClaimed(1));
    EXPECT_EQ(Owned("m_21"), 10);

    DataController::SaveBackUp();
    DailyRewardCalendar::Claim(2);
    Kill();
    StartGame();
    Play(1s);
    EXPECT_EQ(Owned("t_01"), 2) << "the gift is kept, although the tutorial starts again";
}

TEST_F(GiftsTest, SeventhDayGivesDogAndEndsCalendar) {
    StartCalendar();
    PassDays(6);
    CloseCalendar();
    EXPECT_FALSE(Exists("RightColumn/Calendar"));
    Restart();
    EXPECT_TRUE(DailyRewardCalendar::HasEnded());
    EXPECT_EQ(DataWrapperInfo::CurrentMap().animalStates.size(), 1u);
}

TEST_F(GiftsTest, CalendarExpiredWhileClosedPaysDueGifts) {
    StartCalendar();
    CloseCalendar();
    PassDays(1);
    Preferences::SetInt("start_daily_reward", 1);
    Restart();
    Play(5s);
    EXPECT_TRUE(DailyRewardCalendar::HasEnded());
    EXPECT_EQ(Owned("m_21"), 10);
    EXPECT_EQ(Owned("t_01"), 0);
}

TEST_F(GiftsTest, CalendarExpiredWithNothingDueStaysHidden) {
    StartCalendar();
    CloseCalendar();
    Clock::Sleep(21 * 86400);
    Restart();
    for (int second = 0; second < 8; ++second, Play(1s)) EXPECT_FALSE(Exists("DailyRewardPanel"));
    EXPECT_TRUE(DailyRewardCalendar::HasEnded());
}

TEST_F(GiftsTest, SeeYouTomorrowIsShownOnlyIfGiftFollows) {
    StartCalendar();
    Tap("Days/Day1");
    Play(1s);
    EXPECT_EQ(TextOf("Panel/Close/Text"), "See you tomorrow");
    Preferences::SetInt("start_daily_reward", TimeManager::UnixTimeNow() - DailyRewardCalendar::Data().activeTime + 3600);
    Play(1s);
    EXPECT_EQ(TextOf("Panel/Close/Text"), "OK");
}

TEST_F(GiftsTest, TemporarilyWrongClockDoesNotEndCalendar) {
    StartCalendar();
    const std::int64_t time = DailyRewardCalendar::Data().activeTime, start = Preferences::GetInt("start_daily_reward");
    Preferences::SetInt("start_daily_reward", start + 2 * time);  // the clock was set back
    Play(2s);
    EXPECT_EQ(DailyRewardCalendar::SecondsLeft(), time);
    Clock::Sleep(double(2 * time));
    Play(2s);
    EXPECT_TRUE(DailyRewardCalendar::IsRunning());
}

TEST_F(GiftsTest, CalendarEndedByClockAheadResumesOnceClockIsRight) {
    StartCalendar();
    CloseCalendar();
    const UtcTime now = Clock::UtcNow();
    Clock::SetUtc(now + 400 * 24h);
    Restart();
    AwaitThat(&DailyRewardCalendar::HasEnded, "the calendar to end");
    Clock::SetUtc(now);
    Restart();
    PassDays(6);
    Restart();
    CloseCalendar();
    EXPECT_EQ(DataWrapperInfo::CurrentMap().animalStates.size(), 1u);
    EXPECT_EQ(Owned("m_21"), 10);
}

TEST_F(GiftsTest, TenSpinsCostEighteenGemsAndOpenOneBox) {
    OpenWheel();
    DataWrapperItem::SetGem(18);
    int paid = 0;
    for (int spin = 0; spin < 10; ++spin) {
        const char* button = spin == 0 ? "Spins/Free" : "Spins/Gems";
        Await(button);
        const int gems = Owned("ss_001");
        Tap(button);
        paid += gems - Owned("ss_001");
        EXPECT_FALSE(Exists("PopupGift"));
        Play(4.2s);
    }
    EXPECT_EQ(paid, 18);
    EXPECT_TRUE(Exists("PopupGift"));
    Restart();
    Play(1s);
    EXPECT_EQ(Wheel().progress, 10);
    EXPECT_GE(Owned("ss_003"), 30);
}

TEST_F(GiftsTest, InterruptedSpinIsPaidAtNextStart) {
    ChangeContent("texts/PirateWheelData.json", R"("ss_000", "quantity": 5, "rate": 10)", R"("m_23", "quantity": 7, "rate": 100)");
    OpenWheel();
    Press("Spins/Free");
    Play(1s);
    EXPECT_EQ(Owned("m_23"), 0);
    Restart();
    Play(1s);
    EXPECT_EQ(Owned("m_23"), 7);
    EXPECT_FALSE(Wheel().freeSpinToday);
    FindSource("pirate_wheel");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "d_57");
}

TEST_F(GiftsTest, OnlyFullyWatchedVideoSpinsWheel) {
    OpenWheel();
    StartAds();
    Wheel().freeSpinToday = false;
    Await("Spins/Watch");
    WatchAd("Spins/Watch", false);
    EXPECT_EQ(Wheel().progress, 0);
    Play(2s);
    AwaitVideo();
    Await("Spins/Watch");
    WatchAd("Spins/Watch");
    Await("Spins/Gems");
    EXPECT_EQ(Wheel().progress, 1);
    EXPECT_EQ(Wheel().adsSpinToday, 1);
}

TEST(WheelDraw, RollStopsOnFirstSegmentWithGreaterRate) {
    WheelData wheel;
    for (const int rate : {10, 25, 90}) wheel.rewards.push_back({.rate = rate});
    for (const auto& [roll, segment] : {std::pair{9, 0u}, {10, 1u}, {89, 2u}, {99, 2u}})
        EXPECT_EQ(PirateWheel::GetIndexAngle(wheel, roll), segment) << roll;
}
