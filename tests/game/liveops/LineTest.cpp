// Start, end and order of the events on a line.
#include "game/liveops/leaderboard/LiveopsLeaderboardController.h"
#include "game/liveops/milestones/LiveopsExp.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/events/DataWrapperNews.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "tests/support/WithLiveops.h"

struct LineTest : LiveopsTest {
    static bool HasNeverRun(int lineId) {
        return std::ranges::none_of(DataController::Data().liveopsDatas, [&](const auto& line) { return line->lineId == lineId; });
    }
};

TEST_F(LineTest, QuestOpensLineAndIntroducesFirstEvent) {
    StartGameAt({.level = 7, .quests = {"q7_02"}, .changeSave = [](GameData& data) { data.liveopsDatas.clear(); }});
    EXPECT_FALSE(Exists("LiveopsExpIcon"));
    EXPECT_TRUE(HasNeverRun(1));
    const std::int64_t now = TimeManager::UnixTimeNow();
    LetNewsAppear();
    NewsQueue::BeginPause();
    QuestPanel::Instance()->ForceCompleteQuest("q7_09");
    AwaitThat([] { return DialogController::IsAnybodySpeaking(); }, "the dialog to open");
    EXPECT_GT(*NewsQueue::pauseSeconds, 0) << "an event that the player unlocked is announced during the pause after other news";
    EXPECT_EQ(DialogController::Instance()->CurrentDialogId(), "ds_liveops_exp");
    EXPECT_EQ(Line().currentEventId, "liveops_exp");
    EXPECT_NEAR(double(Line().endTime), double(now + 2880 * 60), 30);
    EXPECT_EQ(Line().restartTime, Line().endTime + 480 * 60);
    PassIntroduction();
    EXPECT_TRUE(Exists("LiveopsExpIcon"));
}

// The quest that opens the line was completed in an earlier session.
TEST_F(LineTest, IntroductionOfLineOpenedAtStartWaitsForPause) {
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 30;
    StartGameAt({.level = 7, .quests = {"q7_09"}, .changeSave = [](GameData& data) { data.liveopsDatas.clear(); }});
    AwaitThat([] { return Line().currentEventId == "liveops_exp"; }, "the event to start");
    Play(10s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking());
    AwaitThat([] { return DialogController::IsAnybodySpeaking(); }, "the dialog to open");
}

// The pause counts from the event's end, even if the player returns an hour later.
TEST_F(LineTest, NextEventStartsAfterPause) {
    StartWith("liveops_exp");
    const std::int64_t start = TimeManager::UnixTimeNow();
    const std::int64_t end = Line().endTime;
    Away(std::chrono::seconds(end - start + 3600));
    AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
    EXPECT_EQ(Line().restartTime, end + 480 * 60);
    EXPECT_EQ(Line().currentEventIndex, 1);
    PassIntroduction();
    Away(std::chrono::seconds(Line().restartTime - TimeManager::UnixTimeNow()));
    AwaitThat([] { return Line().currentEventId == "liveops_craft"; }, "the next event to start");
    PassIntroduction();
    EXPECT_TRUE(Exists("LiveopsCraftingIcon"));
    EXPECT_FALSE(Exists("LiveopsExpIcon"));
}

TEST_F(LineTest, DamagedRecordRestartsEventWithoutPoints) {
    StartWith("liveops_exp");
    LiveopsExpController::Instance().AddPoint(120);
    Line().currentEventDataJSON = "{\"currentPoint\":";
    DataController::CheckSaveData(true);
    Restart();
    ASSERT_TRUE(LiveopsExpController::Instance().IsActive());
    EXPECT_EQ(LiveopsExpController::Instance().Data()->currentPoint, 0);
    EXPECT_THAT(errors, testing::Contains(testing::HasSubstr("record of liveops_exp")));
}

TEST_F(LineTest, NewGameDropsScheduledEvents) {
    StartWith("liveops_exp");
    LiveopsMetaController::AddEventStartSchedule(1, TimeManager::UnixTimeNow() + 5);
    DataController::ResetData();
    DataWrappers::Initialize(DataController::Data());
    Play(10s);
    EXPECT_FALSE(LiveopsExpController::Instance().IsActive());
    EXPECT_TRUE(HasNeverRun(1));
}

TEST_F(LineTest, IntroductionMissedByKillIsShownOnceAtNextStart) {
    StartGameAt({.level = 7, .quests = {"q7_02"}, .changeSave = [](GameData& data) { data.liveopsDatas.clear(); }});
    LetNewsAppear();
    QuestPanel::Instance()->ForceCompleteQuest("q7_09");
    AwaitThat([] { return Line().currentEventId == "liveops_exp"; }, "the event to start");
    DataController::CheckSaveData(true);
    Kill();
    Strings::Select("en");
    StartGame();
    const auto isIntroduced = [] {
        const std::string dialog = DialogController::HasInstance() ? DialogController::Instance()->CurrentDialogId() : "";
        if (!dialog.empty() && dialog != "ds_liveops_exp") DialogController::Instance()->CompleteDialog();
        return dialog == "ds_liveops_exp";
    };
    for (int frame = 0; frame < 60 * 60 && !isIntroduced(); ++frame) {
        if (frame % 30 == 29 && UIHolder::Instance()) UIHolder::Instance()->CloseAllPopups();
        Step();
    }
    EXPECT_TRUE(isIntroduced());
    PassIntroduction();
    Restart();
    Play(5s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking()) << "the introduction is shown only once";
}

TEST_F(LineTest, TutorialIsSkippedWhenEventEndsDuringDialog) {
    StartWith("liveops_exp");
    LetNewsAppear();
    PlayerPrefController::SkipTutorial = false;
    std::erase(DataController::Data().tutorials, "tt_liveops_exp");
    LiveopsExpController::Instance().StartEvent(1);
    AwaitThat([] { return DialogController::IsAnybodySpeaking(); }, "the dialog to open");
    Line().endTime = TimeManager::UnixTimeNow();
    AwaitThat([] { return !LiveopsExpController::Instance().IsActive(); }, "the event to end");
    DialogController::Instance()->CompleteDialog();
    for (int frame = 0; frame < 60 * 5; ++frame) {
        Step();
        ASSERT_FALSE(RunningTutorial::Any());
    }
    EXPECT_FALSE(DataWrapperTutorialDialog::HasTutorialPlayed("tt_liveops_exp"));
}

// The result is the player's rank. It means nothing to players who have no points, or were never introduced to the event.
TEST_F(LineTest, LeaderboardResultIsShownOnlyToCompetitors) {
    struct Case {
        bool wasTaught;
        int points;
        std::string kind;
    };
    for (const auto& [wasTaught, points, kind] :
         {Case{true, 10, "line"}, Case{true, 0, ResultPopup::onlyPrizes}, Case{false, 10, ResultPopup::onlyPrizes}}) {
        StartWith("liveops_leaderboard_level");
        LetNewsAppear();
        *NewsQueue::pauseSeconds = 600;
        PlayerPrefController::SkipTutorial = false;
        DataController::Data().unheardEvents.clear();
        if (!wasTaught) std::erase(DataController::Data().tutorials, LiveopsLeaderboardController::Instance().tutorialId);
        if (points > 0) LiveopsLeaderboardController::Instance().AddPoint(points);
        Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow()));
        AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
        ASSERT_EQ(DataWrapperNews::GetEnded().size(), 1u);
        EXPECT_EQ(DataWrapperNews::GetEnded().front()->kind, kind) << wasTaught << " " << points;
        RunTest::Restart();
    }
}
