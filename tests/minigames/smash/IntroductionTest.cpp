#include "game/save/player/DataWrapperTutorialDialog.h"
#include "minigames/smash/SmashEdition.h"
#include "tests/support/WithMinigames.h"

namespace {
class IntroductionTest : public WithMinigames<GameTest>,
                         public testing::WithParamInterface<std::tuple<const char*, const char*, const char*>> {};

// The talk, the popup, the hand on the icon, and the lessons inside, as a player meets them for the first time.
TEST_P(IntroductionTest, LeadsIntoTheGameAndToItsFirstFind) {
    const auto& [event, icon, tutorial] = GetParam();
    Bring(event);
    StartGameAt({.level = 8});
    LetHeraldSpeak();
    std::erase(DataController::Data().tutorials, tutorial);
    PlayerPrefController::SkipTutorial = false;
    auto& game = dynamic_cast<SmashEdition&>(Editions::Get(event));
    HearOfTheStart();
    Press(std::string(tutorial) + "/Icon/Content/Spot");
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed(tutorial));
    EXPECT_FALSE(DataController::HasBackUp());

    Press("TapAnEgg/Content/Spot");
    EXPECT_EQ(game.Tools(), 11);
    Press("RewardUI/Tap");
    Press("LookForIt/Content");
    for (int taps = 0; taps < 3 && game.Record().level == 0; ++taps) {
        Press("Board/Field/Egg");
        Play(4s);
        if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
    }
    EXPECT_EQ(game.Record().level, 1);
    Press("RewardUI/Tap");
    Press("SeeTheLadder/Content/Spot");
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    EXPECT_TRUE(game.Record().IsTutorialCompleted(game.Row().lesson));
    LeaveMinigame();
}

// Who leaves the island or closes the game in the first seconds is told again, as long as he has not learnt the way.
TEST_P(IntroductionTest, ComesAgainAfterAnInterruption) {
    const auto& [event, icon, tutorial] = GetParam();
    Bring(event);
    StartGameAt({.level = 8});
    LetHeraldSpeak();
    std::erase(DataController::Data().tutorials, tutorial);
    PlayerPrefController::SkipTutorial = false;
    const auto record = [event = event]() -> MinigameRecord& { return Editions::Get(event).Record(); };
    AwaitThat([&] { return record().startTime > 0; }, "the run to begin");
    const int changedAt = record().Value("changed_at");
    SceneController::Instance().ReloadHome();
    Await("Box/Skip");
    Save();
    KillAndRestart();
    HearOfTheStart();
    Await(std::string(tutorial) + "/Icon/Content/Spot");
    EXPECT_EQ(record().Value("changed_at"), changedAt) << "it is no move";
}

// In later months there is nothing to learn, but a popup that tells of the new run.
TEST_P(IntroductionTest, TheStartIsAnnouncedAfterAnInterruptionInAnyMonth) {
    const auto& [event, icon, tutorial] = GetParam();
    Bring(event);
    StartGameAt({.level = 8});
    LetHeraldSpeak();
    AwaitThat([event = event] { return Editions::Get(event).Record().startTime > 0; }, "the run to begin");
    Save();
    KillAndRestart();
    HearOfTheStart();
    Save();
    KillAndRestart();
    Play(10s);
    EXPECT_FALSE(Exists("StartAndEndUI")) << "once is enough";
}

INSTANTIATE_TEST_SUITE_P(All, IntroductionTest,
                         testing::Values(std::tuple{"smash", "Smash", "tut_smash_easter"},
                                         std::tuple{"FindGame_Pearl", "Pearl", "tut_findgame_pearl"}),
                         [](const auto& info) { return std::string(std::get<1>(info.param)); });
}
