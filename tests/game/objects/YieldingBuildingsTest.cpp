#include "game/island/CloudManager.h"
#include "game/objects/Countdown.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/travel/Travel.h"
#include "tests/game/objects/BuildingWorkTest.h"

class YieldingBuildingsTest : public BuildingWorkTest {
protected:
    static constexpr int plenty = 500;  // energy above the maximum, where none regenerates

    void StartWithTheBath() {
        StartGameAt({.level = 6});
        DataWrapperBuilding::CreateBuilding("b_11", {-5, -33})->level = 1;
        Own("ss_000", plenty);
        Own("ss_001", 1);
        DataController::SaveData(true);
        Reopen();
    }
    void StartOnTheSecondIsland(Progress progress) {
        StartGameAt(progress);
        Own("ss_000", plenty);
        DataController::SaveData(true);
        Sail();
    }
    void Sail() {
        Travel::GoToMap(2);
        PlayUntilScene("MAP_2");
        AwaitGone("Curtain");
    }
};

TEST(CountdownTest, PriceIsOneGemPerFiveMinutesAndLastHalfMinuteIsFree) {
    for (const auto [seconds, gems] : {std::pair{30, 0}, {31, 1}, {300, 1}, {301, 2}})
        EXPECT_EQ(Countdown::PriceOf(seconds), gems) << seconds;
}

TEST_F(YieldingBuildingsTest, BathPaysOncePerCooldownAcrossRestart) {
    StartWithTheBath();
    Look("b_11");
    Play(100ms);
    const Vector2 bubble = ScreenPointOf(*FindByName("b_11/Reward/Collect/Bubble"));
    TapAt(bubble);
    TapAt(bubble);
    EXPECT_EQ(Owned("ss_000"), plenty + 10);
    Reopen();
    Visit("b_11");
    EXPECT_EQ(Owned("ss_000"), plenty + 10);
    EXPECT_THAT(TextOf("b_11/Reward/Clock/Time"), testing::StartsWith("3h 59m"));
    DataWrapperBuilding::GetBuildingState("b_11")->timeStampCollect += 100'000;
    Play(1s);
    EXPECT_EQ(TextOf("b_11/Reward/Clock/Time"), "4h 00m 00s") << "after the clock was set back, the full time is shown";
    Away(4h);
    Await("b_11/Reward/Collect/Bubble");
    Visit("b_11");
    EXPECT_EQ(Owned("ss_000"), plenty + 20);
    EXPECT_EQ(Counted(AchievementType::MiningResource, "b_11"), 2);
}

TEST_F(YieldingBuildingsTest, WaitCanBeSkippedOnlyForFullPrice) {
    StartWithTheBath();
    Visit("b_11");
    for (const auto [left, gemsAfter, isReady] : {std::tuple{20, 1, true}, {200, 0, true}, {200, 0, false}}) {
        DataWrapperBuilding::GetBuildingState("b_11")->timeStampCollect = TimeManager::UnixTimeNow() - 14400 + left;
        Visit("b_11");
        Press("b_11/Reward/Clock/Finish");
        EXPECT_EQ(Owned("ss_001"), gemsAfter);
        ASSERT_EQ(Exists("b_11/Reward/Collect"), isReady);
        if (isReady) Visit("b_11");
    }
}

TEST_F(YieldingBuildingsTest, CampfirePaysOncePerBuildAndCanBeRebuiltAfterWait) {
    StartGameAt({.level = 6, .items = {{"m_21", 6}, {"m_20", 4}}, .bridges = {"br_1_1"}});
    CloudManager::Instance()->CheckCloudActive(Building("b_12").CurrentCellPos(), 8);
    Own("ss_000", plenty);
    Play(1s);
    for (const int round : {1, 2}) {
        Visit("b_12");
        PayAllRows();
        Visit("b_12");
        Visit("b_12");
        EXPECT_EQ(Owned("ss_000"), plenty + 15 * round);
        EXPECT_EQ(LevelOf("b_12"), 0);
        EXPECT_EQ(TextOf("b_12/Reward/Clock/Finish/Price"), "24");
        EXPECT_FALSE(Exists("UpgradeHouseUI"));
        Away(2h);
        Play(4s);
    }
}

TEST_F(YieldingBuildingsTest, BellPaysOnlyOnceAndSpringRepeatedly) {
    StartOnTheSecondIsland(
        {.level = 9, .quests = {"q_2_5"}, .items = {{"m_41", 4}, {"m_40", 2}, {"m_21", 6}, {"t_09", 2}, {"t_02", 1}, {"m_22", 4}}});
    const int gems = Owned("ss_001");
    for (int tap = 0; tap < 4; ++tap) {
        Visit("b_21");
        PayAllRows();
    }
    EXPECT_EQ(Owned("ss_001"), gems + 8);

    for (int tap = 0; tap < 3; ++tap) {
        Visit("b_22");
        PayAllRows();
    }
    EXPECT_EQ(Owned("ss_000"), plenty + 12);
    Away(3h);
    Play(2s);
    Visit("b_22");
    Visit("b_21");
    EXPECT_EQ(Owned("ss_000"), plenty + 24);
    EXPECT_EQ(Owned("ss_001"), gems + 8);
}

TEST_F(YieldingBuildingsTest, TempleGroundsFollowItsLevelAndFinalRewardIsPaidOnce) {
    StartOnTheSecondIsland({.level = 9});
    EXPECT_TRUE(Exists("Ruins") && Exists("Overgrowth") && !Exists("Vases"));
    for (const int level : {1, 2}) {
        Building("b_2").RaiseLevel();
        Play(4s);
        EXPECT_EQ(LevelOf("b_23"), level);
    }
    EXPECT_TRUE(!Exists("Ruins") && !Exists("Overgrowth") && Exists("Vases"));
    Building("b_2").RaiseLevel();
    for (int start = 0; start < 2; ++start) {
        PlayerPrefController::CurrentMap = 1;
        Reopen();
        Sail();
        EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_07")->count, 1);
        EXPECT_TRUE(Exists("TempleGrounds/Garden"));
    }
}
