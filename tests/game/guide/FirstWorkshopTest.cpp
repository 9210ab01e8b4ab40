#include "game/shell/interface/FadeInHand.h"
#include "runtime/ui/CanvasGroup.h"
#include "tests/support/WithMinigames.h"

using FirstWorkshopTest = WithMinigames<GameTest>;

TEST_F(FirstWorkshopTest, HintIsHiddenDuringMinigame) {
    ScheduleEvent("smash");
    StartGameAt({.level = 8, .quests = {"q2_10"}, .changeSave = [](GameData& data) { data.tutorials.emplace_back("tt2_11"); }});
    AwaitRun();
    Play(1s);
    ASSERT_TRUE(Exists("FirstWorkshop/Hand"));
    OpenMinigame("Smash");
    EXPECT_FALSE(Exists("FirstWorkshop/Hand"));
    LeaveMinigame();
    EXPECT_TRUE(Exists("FirstWorkshop/Hand"));

    PlayerPrefController::SkipTutorial = false;
    OpenMinigame("Smash");
    const auto isSeen = [](const auto& hand) { return hand->template Get<CanvasGroup>()->Alpha() == 1; };
    AwaitThat([&] { return std::ranges::any_of(Scenes::FindAll<FadeInHand>(), isSeen); }, "the hand of the game's own tutorial to appear");
    EXPECT_THAT(errors, testing::IsEmpty());
}
