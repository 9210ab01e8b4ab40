#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/crafting/lighthouse/LighthouseCraftingUI.h"
#include "game/crafting/lighthouse/LighthouseTrack.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperLighthouse.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/game/crafting/WorkshopTest.h"

namespace {
class LighthouseTest : public WorkshopTest {
protected:
    // The first lamp gives 5 points. The first milestone, at 20 points, gives 20 energy.
    void StartWithLamps(int lamps, LighthouseState state) {
        StartGameWithPlaced("b_18", {.level = 12,
                                     .items = {{"m_21", 20}, {"m_23", 10}, {"ss_000", 200}},
                                     .buildings = {{"b_04", 1}},
                                     .changeSave = [&](GameData& data) { data.lighthouseState = state; }});
        energy = Owned("ss_000");
        Visit("b_18");
        Tap("Info/Go");
        for (int i = 0; i < lamps; ++i) DragCard("t_lh_01");
        Wait(lamps * 10min);
    }
    void TakeReward() {
        Await("RewardPanel");
        Play(1s);
        RewardPanel::Instance()->OnClickClose();
        AwaitGone("RewardPanel");
    }
    void WelcomeRecipe() {
        Await("NewRecipe/Continue");
        Play(300ms);
        TapAt({640, 100});
        Play(100ms);
    }
    int energy = 0;
};
}

TEST_F(LighthouseTest, LampPastMilestonePaysRewardAndUnlocksNextRecipe) {
    StartWithLamps(1, {.currentPoint = 18});
    EXPECT_FALSE(Exists("Cards/t_lh_03"));
    Tap("Cards/t_lh_02");
    EXPECT_TRUE(Exists("ToolInfo"));
    Tap("Slots/t_lh_01/Ready");
    TakeReward();
    WelcomeRecipe();
    EXPECT_EQ(TextOf("Box[2]/Closed/Points"), "23/60");
    EXPECT_TRUE(Exists("Cards/t_lh_03"));

    Restart();
    Play(1s);
    EXPECT_EQ(Owned("ss_000"), energy + 20);
    Visit("b_18");
    Tap("Cards/t_lh_02");
    EXPECT_EQ(TextOf("Details/Reward/Amount"), "10");
}

// In older versions no recipe unlocked after the last milestone, but the story needs all of them. In such a save the next lamp
// unlocks the missing recipe.
TEST_F(LighthouseTest, RecipesUnlockAfterLastMilestone) {
    StartWithLamps(1, {.currentPoint = 460, .lastMilestoneRewarded = 450, .itemUnlock = 1});
    DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, "t_lh_02")->count = 1;
    Tap("Cards/t_lh_03");
    EXPECT_TRUE(Exists("ToolInfo"));
    Tap("Slots/t_lh_01/Ready");
    WelcomeRecipe();
    Tap("Cards/t_lh_03");
    EXPECT_EQ(TextOf("Details/Reward/Amount"), "15");
}

TEST_F(LighthouseTest, InterruptedCollectionAnimationLosesNothing) {
    StartWithLamps(2, {.currentPoint = 58});
    Tap("Slots/t_lh_01/Ready");
    EXPECT_EQ(DataWrapperLighthouse::LastMilestoneRewarded(), 20) << "each collection claims only one milestone";
    Play(200ms);
    LighthouseCraftingUI::Instance()->AutoClose();
    Play(1s);
    EXPECT_EQ(Owned("ss_000"), energy + 20);

    const int gems = Owned("ss_001");
    Tap("b_18/Bubbles/Row/Bubble");
    Restart();
    Play(1s);
    EXPECT_EQ(Owned("ss_001"), gems + 5);
    EXPECT_EQ(DataWrapperLighthouse::LighthousePoint(), 68);
    EXPECT_EQ(DataWrapperLighthouse::ItemUnlock(), 1);
}

TEST_F(LighthouseTest, CollectionRewardsAreShownAfterLevelUp) {
    StartWithLamps(2, {.currentPoint = 10});
    Leave("LighthouseCraftingUI");
    DataController::Data().exp = ConfigWrapperLevel::GetLevelData(12)->expNeed - 1;
    Tap("b_18/Bubbles/Row/Bubble");
    Await("LevelupUI/Close");
    Tap("LevelupUI/Close");
    WelcomeRecipe();
    TakeReward();
    Play(100ms);
    EXPECT_FALSE(Exists("LighthouseCraftingUI/Blocker"));
    EXPECT_EQ(TextOf("Box[2]/Closed/Points"), "20/60");
}

TEST_F(LighthouseTest, UnlockedRecipeHasOneGiftAndArrowsChangePopups) {
    StartWithLamps(0, {});
    Tap("Panel/Gifts");
    Play(500ms);
    EXPECT_FALSE(Exists("t_lh_02/Gift/Claim"));
    Tap("t_lh_01/Gift/Claim");
    TakeReward();
    EXPECT_EQ(Owned("ss_000"), energy + 10);
    EXPECT_FALSE(Exists("t_lh_01/Gift/Claim"));
    Tap("Collection/Close");
    Play(500ms);
    EXPECT_FALSE(Exists("Gifts/Notice"));

    Tap("LighthouseCraftingUI/Panel/Next");
    Play(1s);
    EXPECT_TRUE(Exists("Cards/t_01"));
    EXPECT_FALSE(Exists("LighthouseCraftingUI"));
}

TEST_F(LighthouseTest, MilestonesFollowCatalogueNotSave) {
    StartGameAt({.changeSave = [](GameData& data) { data.lighthouseState.milestones = {60, 900}; }});
    for (const auto& [points, current, next] : {std::tuple{0, 0, 0}, {20, 0, 1}, {21, 1, 1}, {450, 5, 99}, {451, 99, 99}}) {
        EXPECT_EQ(DataWrapperLighthouse::GetCurrentMilestoneIndex(points), current) << points;
        EXPECT_EQ(DataWrapperLighthouse::GetNextMilestoneIndex(points), next) << points;
    }
    EXPECT_FLOAT_EQ(LighthouseTrack::GetSliderValue(30), 1.25f / 6);
    Restart();
    EXPECT_THAT(DataController::Data().lighthouseState.milestones, testing::ElementsAre(60, 900, 20, 120, 200, 300, 450));
}
