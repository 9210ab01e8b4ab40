#include "game/save/DataController.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/ArrowFind.h"
#include "game/treasures/chests/OpenChestPanel.h"
#include "tests/support/WithTreasures.h"

namespace {
class ChestTest : public WithTreasures<GameTest> {
protected:
    // Every wooden chest (r_002) contains its first reward set: 20 wood (m_21).
    ChestTest() {
        ChangeContent("texts/Map_1/Configs/ConfigResources.json", "[30, 50, 60, 70, 80, 90, 95, 99]",
                      "[100, 100, 100, 100, 100, 100, 100, 100]");
    }
    static constexpr const char* buy = "OpenChestPanel/Panel/Ways/Open";
    static constexpr const char* watch = "OpenChestPanel/Panel/Ways/Watch";
    std::string Price() const { return TextOf("Ways/Open/Price/Amount"); }
};
}

TEST_F(ChestTest, BoughtChestPaysOnceAtFirstTapAfterFourSeconds) {
    Begin({{"ss_001", 30}});
    const int gems = Owned("ss_001");
    Visit("r_002");
    Await("Ways/Open/Hint");
    Tap(buy);
    OpenChestPanel::Instance()->OnClickOpen();
    EXPECT_EQ(Owned("ss_001"), gems - 10);
    EXPECT_EQ(DataController::Data().totalSpendGem, 10);
    EXPECT_TRUE(DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::openChest));
    Play(3s);
    TapAt({640, 100});
    EXPECT_EQ(Owned("m_21"), 0);
    Play(1200ms);
    TapAt({640, 100});
    EXPECT_EQ(Owned("m_21"), 20);
    AwaitGone("OpenChestPanel");
    EXPECT_FALSE(Exists("r_002"));
    Reopen();
    EXPECT_EQ(Owned("m_21"), 20);
    EXPECT_FALSE(Exists("r_002"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(ChestTest, TapAfterClosingChestBehindHouseOpensHouse) {
    Begin();
    const Handle<SceneObject> chest = FindByName("r_002");
    chest->SetPosition(FindByName("b_03")->Position() + Vector3{0, 0.8f});
    ArrowFind::Instance()->Show(chest->Get<Findable>());
    Play(1500ms);
    const Vector2 place = ScreenPointOf(*chest);
    TapAt(place);
    Press("OpenChestPanel/Panel/Close");
    AwaitGone("OpenChestPanel");
    TapAt(place);
    Play(500ms);
    EXPECT_TRUE(Exists("UpgradeHouseUI"));
}

TEST_F(ChestTest, ChestBoughtBeforeClosingGameIsPaidAtNextStart) {
    Begin({{"ss_001", 30}});
    Visit("r_002");
    Tap(buy);
    Reopen();
    EXPECT_EQ(Owned("m_21"), 20);
    EXPECT_FALSE(Exists("r_002"));
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::MiningResource, "r_002")->count, 1);
}

TEST_F(ChestTest, EachVideoLowersPriceAndLastOneOpensChest) {
    Begin();
    StartAds();
    const int gems = Owned("ss_001");
    Visit("r_002");
    EXPECT_EQ(Price(), "10");
    WatchAd(watch);
    EXPECT_EQ(Price(), "7");
    WatchAd(watch);
    EXPECT_EQ(Price(), "4");
    WatchAd(watch);
    Away(1s);
    EXPECT_EQ(Owned("m_21"), 20) << "the reward is given when the game pauses";
    Await("Opening/Continue");
    Tap("Opening/Continue");
    EXPECT_EQ(Owned("m_21"), 20);
    EXPECT_EQ(Owned("ss_001"), gems);
}

TEST_F(ChestTest, WatchedVideosSurviveRestart) {
    Begin();
    StartAds();
    Visit("r_002");
    WatchAd(watch);
    Reopen();
    EXPECT_EQ(TextOf("r_002/Watched/Text"), "1/3");
}

TEST_F(ChestTest, ChestShowsChancesAndStaysClosedWithoutEnoughGems) {
    Begin();
    DataWrapperItem::SetGem(24);
    Visit("r_003");
    Tap("OpenChestPanel/Panel/Info");
    std::vector<std::string> chances;
    for (int row = 0; row < 9; ++row) chances.push_back(TextOf("Chance" + std::to_string(row) + "/Rate"));
    EXPECT_THAT(chances, testing::ElementsAre("30%", "20%", "10%", "10%", "10%", "10%", "5%", "4%", "1%"));
    Tap(buy);
    Await("ShopPanel");
    EXPECT_EQ(Owned("ss_001"), 24);
    EXPECT_FALSE(Exists("Opening"));
}

TEST_F(ChestTest, ChestAbovePlayerLevelShowsOnlyItsLock) {
    Begin();
    Visit("r_004");
    EXPECT_EQ(TextOf("HarvestBubble/Bubble/Locked/Reason"), "Level 8");
    EXPECT_FALSE(Exists("OpenChestPanel"));
}

TEST_F(ChestTest, PricesAreRoundedUpInSinglePrecision) {
    const auto state = std::make_shared<ResourceState>();
    state->upgradeCompleted = {0, 1};
    EXPECT_EQ(WatchedAds(state, 5).Reduce(50), 31);
}
