#include "backend/DurationTrackers.h"
#include "tests/backend/BackendTest.h"

class DurationTest : public BackendTest {
protected:
    DurationTest() { Step(); }
};

TEST_F(DurationTest, TaskDurationExcludesPausesAndTimeBetweenRuns) {
    VyrTaskQuestDuration::StartTask("q1");
    Play(10.5s);
    Frame::Pause(true);
    Clock::Sleep(3600);
    Frame::Pause(false);
    Play(10.5s);
    EXPECT_NEAR(VyrTaskQuestDuration::GetTaskDuration("q1"), 21, 1);
    RestartGame();
    Clock::Sleep(3600);
    Play(5s);
    EXPECT_NEAR(VyrTaskQuestDuration::EndTask("q1"), 26, 2);
    EXPECT_EQ(VyrTaskQuestDuration::GetTaskDuration("q1"), 0);
}

TEST_F(DurationTest, StartingLevelDiscardsDurationOfPreviousLevel) {
    VyrLevelDuration::StartLevel("1");
    Play(5.5s);
    VyrLevelDuration::StartLevel("2");
    Play(3s);
    EXPECT_EQ(VyrLevelDuration::EndLevel("1"), 0);
    EXPECT_EQ(VyrLevelDuration::EndLevel("2"), 3);
}

TEST_F(DurationTest, TimeInAdCountsAsPlayTime) {
    Play(5.5s);
    const int before = VyrClient::GetTotalTimePlay();
    VyrClient::PauseTimeTrackers();
    Frame::Pause(true);
    Clock::Sleep(30);
    Frame::Pause(false);
    VyrClient::ResumeTimeTrackers();
    EXPECT_EQ(VyrClient::GetTotalTimePlay(), before + 30);
    EXPECT_EQ(VyrClient::GetTotalTimePlay(), before + 30);
}

TEST_F(DurationTest, DamagedRecordIsLoggedAndReset) {
    Preferences::SetText("vyr_task_duration", "{broken");
    VyrTaskQuestDuration::GetInstance().OnLoadGame();
    EXPECT_THAT(errors, testing::Contains(testing::StartsWith("VyrDuration From Cache: ")));
    VyrTaskQuestDuration::StartTask("q1");
    EXPECT_EQ(VyrTaskQuestDuration::GetTaskDuration("q1"), 0);
}
