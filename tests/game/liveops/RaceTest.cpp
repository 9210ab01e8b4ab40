// The race against four rivals, and the leaderboard for spending energy and gems.
#include <numeric>

#include "game/core/MessageManager.h"
#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"
#include "game/liveops/line/Medal.h"
#include "game/liveops/race/LiveopsRankingExpUI.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/WithLiveops.h"

class RaceTest : public LiveopsTest {
protected:
    static LiveopsRankingExpController& Race() { return LiveopsRankingExpController::Instance(); }
    static LiveopsLeaderboardController& Leaderboard() { return LiveopsLeaderboardController::Instance(); }

    // Wins a race, starts the game again, and opens the race's popup before its result is shown.
    void WinRaceAndReturn() {
        StartWith("liveops_ranking_exp");
        DataWrapperInfo::AddExp(300);
        DataController::CheckSaveData(true);
        Restart();
        PassIntroduction();
        Press("LiveopsRankingExpIcon");
    }
    void ClosePopup() {
        Press("LiveopsRankingExpUI/Panel/Close");
        AwaitGone("LiveopsRankingExpUI");
    }
};

TEST_F(RaceTest, BotEarnsPointsInSessions) {
    const FakePlayer bot{.finalPoint = 1000, .totalTimePlay = 23'400, .timeSlices = {100, 1800, 20'000, 1500}};
    for (const auto& [seconds, points] :
         std::map<int, int>{{50, 0}, {1000, 273}, {1900, 546}, {22'000, 577}, {23'400, 1001}, {90'000, 1001}})
        EXPECT_EQ(bot.CalculatePoint(seconds, -100), points) << seconds;
    EXPECT_EQ(bot.CalculatePoint(1900, 530), 530) << "the shown points increase in steps";

    for (const int time : {40, 900, 7200, 50'400}) {
        FakePlayer drawn{.finalPoint = 300, .totalTimePlay = time};
        drawn.Setup(36'000);
        const int all = std::accumulate(drawn.timeSlices.begin(), drawn.timeSlices.end(), 0);
        EXPECT_EQ(all, std::min(time, 36'000));
        EXPECT_EQ(drawn.timeSlices.size() % 2, 0u);
        EXPECT_GE(drawn.CalculatePoint(36'000, 0), 300);
    }
}

TEST_F(RaceTest, WonRaceStaysWonOvernightAndPaysOnce) {
    StartWith("liveops_ranking_exp");
    EXPECT_EQ(Race().Board().rank, 1);
    DataWrapperInfo::AddExp(300);
    EXPECT_EQ(Race().Board().top, 1);
    DataController::CheckSaveData(true);
    Clock::SetUtc(Clock::UtcNow() + 10h);
    LetNewsAppear();
    Restart();  // the rivals have reached the goal long ago
    Await("Pages/Result/Go");
    EXPECT_EQ(Race().Board().top, 1);
    const int energy = Owned("ss_000");
    DataController::CheckSaveData(true);
    Kill();  // on the result page, before the prize is collected
    StartGame();
    PassIntroduction();
    EXPECT_EQ(Pending("liveops_ranking_exp"), 0);
    EXPECT_GE(Owned("ss_000"), energy + 35);
    Press("LiveopsRankingExpIcon");
    Press("Pages/NewRace/Go");
    EXPECT_EQ(Race().Board().rank, 2);
    EXPECT_EQ(Race().MaxPoint(), 600);
    EXPECT_FALSE(Race().ShowResult());
}

TEST_F(RaceTest, ResultThatPlayerHasOpenedIsNotShownAgain) {
    WinRaceAndReturn();
    Press("Pages/Result/Go");
    Press("RewardPanel/Panel/Collect");
    ClosePopup();
    LetNewsAppear();
    Play(6s);
    EXPECT_FALSE(Exists("LiveopsRankingExpUI"));
}

TEST_F(RaceTest, ResultIsShownAgainIfPopupWasClosedBeforeIt) {
    WinRaceAndReturn();
    ClosePopup();
    LetNewsAppear();
    Await("Pages/Result/Go");
}

TEST_F(RaceTest, ResultOfRaceWonDuringPlayDoesNotOpenByItself) {
    WinRaceAndReturn();
    Press("Pages/Result/Go");
    Press("RewardPanel/Panel/Collect");
    Press("Pages/NewRace/Go");
    ClosePopup();
    DataWrapperInfo::AddExp(600);
    ASSERT_TRUE(Race().Board().IsCompleted());
    PassIntroduction();
    LetNewsAppear(true);
    Play(6s);
    EXPECT_FALSE(Exists("LiveopsRankingExpUI"));
}

TEST_F(RaceTest, RivalsProgressWhilePlayerIsAway) {
    StartWith("liveops_ranking_exp");
    DataController::CheckSaveData(true);
    Clock::SetUtc(Clock::UtcNow() + 20h);
    Restart();
    for (const BotData& bot : Race().Data()->bots) EXPECT_GE(bot.currentPoint, bot.finalPoint) << bot.name;
}

TEST_F(RaceTest, ClockThatWasBehindGivesRivalsNoLead) {
    StartWith("liveops_ranking_exp");
    for (const bool beginsThen : {false, true}) {
        for (const int days : {-300, 300}) {
            *TimeManager::alterTime += days * 86'400;
            if (beginsThen && days < 0) Race().StartNewBoard();
            Race().CalculateBotsPoint();
        }
        for (const BotData& bot : Race().Data()->bots)
            EXPECT_LT(bot.currentPoint, bot.finalPoint) << bot.name << (beginsThen ? " in a race of that day" : "");
    }
}

TEST_F(RaceTest, PrizeWonWithClockAheadIsPaidWhenRaceStartsAgain) {
    StartWith("liveops_dice");
    const UtcTime begin = Clock::UtcNow();
    const auto restartAt = [&](std::chrono::hours time) {
        DataController::CheckSaveData(true);
        Clock::SetUtc(begin + time);
        Restart();
        PassIntroduction();
    };
    restartAt(96h);
    ASSERT_TRUE(Race().IsActive());
    DataWrapperInfo::AddExp(300);
    ASSERT_EQ(Race().Board().top, 1);
    restartAt(24h);
    ASSERT_FALSE(Race().IsActive()) << "the earlier event goes on";
    restartAt(82h);
    ASSERT_TRUE(Race().IsActive());
    EXPECT_EQ(Pending("liveops_ranking_exp"), 1);
    EXPECT_EQ(Race().Board().rank, 2);
}

TEST_F(RaceTest, DamagedRecordStartsNewRace) {
    StartWith("liveops_ranking_exp");
    Line().currentEventDataJSON = "{\"ranks\":";
    DataController::CheckSaveData(true);
    Restart();
    ASSERT_TRUE(Race().IsActive());
    ASSERT_EQ(Race().Data()->ranks.size(), 1u);
    EXPECT_EQ(Race().Data()->bots.size(), 4u);
}

TEST_F(RaceTest, LosingPlayerRepeatsSameRank) {
    StartWith("liveops_ranking_exp");
    for (int bot = 0; bot < 3; ++bot) Race().Data()->bots[std::size_t(bot)].currentPoint = 300;
    Race().AddPoint(10);
    EXPECT_EQ(Race().Board().top, 4);
    Race().AddPoint(1000);
    EXPECT_EQ(Race().Board().top, 4) << "points after the end do not count";
    EXPECT_FALSE(Race().ShowResult()) << "the fourth place wins no prize";
    Race().StartNewBoard();
    EXPECT_EQ(Race().Board().rank, 1);
}

TEST_F(RaceTest, PlacesHaveEnglishOrdinalSuffixes) {
    Strings::Select("en");
    for (const std::string place : {"1st", "2nd", "3rd", "4th", "11th", "12th", "13th", "21st", "111th", "112th", "123rd"})
        EXPECT_EQ(Medal::Ordinal(std::stoi(place)), place);
}

TEST_F(RaceTest, TapOnMedalShowsItsRewards) {
    StartWith("liveops_ranking_exp");
    Press("LiveopsRankingExpIcon");
    Press("Main/Lane0/Medal");
    Await("Main/Gifts/Slots");
    TapAt(ScreenPointOf(*FindByName("Main/Lane1/Medal")));
    Play(0.5s);
    EXPECT_FALSE(Exists("Main/Gifts")) << "a tap outside closes the bubble, and does not reach the medal";
}

// A rival that arrived first may have fewer points than the player. The medals on the lanes must match the result.
TEST_F(RaceTest, PlayerArrivingSecondStaysSecondDespiteMorePoints) {
    StartWith("liveops_ranking_exp");
    Race().Data()->bots[0].currentPoint = 330;
    Race().AddPoint(500);
    EXPECT_EQ(Race().Board().top, 2);
    EXPECT_EQ(Race().GetPlayerTop(), 2);
    EXPECT_EQ(TextOf("LiveopsRankingExpIcon/Medal/Number"), "2");
    Press("LiveopsRankingExpIcon");
    EXPECT_EQ(TextOf("Main/Lane0/Medal/Number"), "2");
    EXPECT_EQ(TextOf("Main/Lane1/Medal/Number"), "1");
    Await("Pages/Result/Go");
    EXPECT_EQ(TextOf("Result/Medal/Number"), "2");
}

TEST_F(RaceTest, SpendingRaisesLeaderboardRankAndFinalRankIsPaid) {
    StartWith("liveops_leaderboard_level", {.items = {{"ss_001", 5}}});
    EXPECT_EQ(Leaderboard().Data()->users.size(), 20u);
    DataWrapperItem::RemoveItem("ss_001", 2);
    DataWrapperItem::RemoveItem("ss_000", 5);
    EXPECT_EQ(Leaderboard().GetPlayerScore(), 25);
    Leaderboard().AddPoint(90'000);
    EXPECT_EQ(Leaderboard().GetPlayerTop(), 1);
    Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    PassAllBut("LiveopsEndPanel");
    EXPECT_EQ(TextOf("LiveopsEndPanel/Panel/Title/Text"), "1st");
    PassIntroduction();
    EXPECT_EQ(Owned("pb_pick_1"), 1);
    EXPECT_EQ(Owned("ss_001"), 23);
}

TEST_F(RaceTest, LeaderboardEndedByClockAheadPaysRankOnce) {
    StartWith("liveops_leaderboard_level");
    Leaderboard().AddPoint(1'000'000);
    DataController::CheckSaveData(true);
    const UtcTime now = Clock::UtcNow();
    for (const auto away : {400 * 24h, 1h}) {
        Clock::SetUtc(now + away);
        Restart();
        PassIntroduction();
    }
    EXPECT_EQ(Owned("pb_pick_1"), 1);
    EXPECT_EQ(Leaderboard().GetPlayerScore(), 1'000'000);
    Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
    PassIntroduction();
    EXPECT_EQ(Owned("pb_pick_1"), 1);
}

TEST_F(RaceTest, NextLeaderboardPaysItsRankToo) {
    StartWith("liveops_leaderboard_level");
    for (const int paid : {1, 2}) {
        Leaderboard().AddPoint(1'000'000);
        Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
        AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
        PassIntroduction();
        EXPECT_EQ(Owned("pb_pick_1"), paid);
        --Line().currentEventIndex;  // the same event comes next
        Away(std::chrono::seconds(Line().restartTime - TimeManager::UnixTimeNow()));
        AwaitThat([] { return !Line().currentEventId.empty(); }, "the next event to start");
        PassIntroduction();
    }
}

TEST_F(RaceTest, LeaderboardShowsRankChangesAfterRestart) {
    StartWith("liveops_leaderboard_level");
    Press("LiveopsLeaderboardLevelIcon");
    Press("LiveopsLeaderboardUI/Panel/Close");
    AwaitGone("LiveopsLeaderboardUI");
    Leaderboard().AddPoint(90'000);
    Restart();
    PassIntroduction();
    Press("LiveopsLeaderboardLevelIcon");
    Play(1s);
    EXPECT_TRUE(Exists("Ranks/Place1/Step/Up"));
    EXPECT_TRUE(Exists("Ranks/Place2/Step/Down"));
}
