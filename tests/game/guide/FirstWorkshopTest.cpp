#include "tests/support/WithMinigames.h"

using FirstWorkshopTest = WithMinigames<GameTest>;

TEST_F(FirstWorkshopTest, ItsHandWaitsOnTheIslandWhileAMinigameIsPlayed) {
    Bring("smash");
    StartGameAt({.level = 8, .quests = {"q2_10"}, .andAlso = [](GameData& data) { data.tutorials.emplace_back("tt2_11"); }});
    SkipIntroduction();
    Play(1s);
    ASSERT_TRUE(Exists("FirstWorkshop/Hand"));
    OpenMinigame("Smash");
    EXPECT_FALSE(Exists("FirstWorkshop/Hand"));
    LeaveMinigame();
    EXPECT_TRUE(Exists("FirstWorkshop/Hand"));
    EXPECT_THAT(errors, testing::IsEmpty());
}
