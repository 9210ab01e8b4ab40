#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/story/DialogController.h"
#include "minigames/smash/SmashEdition.h"
#include "tests/support/WithMinigames.h"

static void PrintTo(const SmashRow& row, std::ostream* out) { *out << row.edition.eventName; }

namespace {
class IntroductionTest : public WithMinigames<GameTest>, public testing::WithParamInterface<SmashRow> {
protected:
    void BeginForTheFirstTime() {
        Begin();
        std::erase(DataController::Data().tutorials, tutorial);
        PlayerPrefController::SkipTutorial = false;
    }
    void Begin() {
        ScheduleEvent(event);
        StartGameAt({.level = 8});
        LetNewsAppear();
    }
    MinigameRecord& Record() const { return Editions::Get(event).Record(); }

    const std::string event = GetParam().edition.eventName, tutorial = GetParam().edition.islandTutorial;
};

// Goes through everything that a new player sees: the dialog, the popup, the hand on the icon, and the tutorial in the game.
TEST_P(IntroductionTest, LeadsIntoGameAndToFirstFind) {
    BeginForTheFirstTime();
    auto& game = dynamic_cast<SmashEdition&>(Editions::Get(event));
    CloseIntroduction();
    Press(tutorial + "/Icon/Content/Spot");
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed(tutorial));
    EXPECT_FALSE(DataController::HasBackUp());

    Press("TapAnEgg/Content/Spot");
    EXPECT_EQ(game.Tools(), 11);
    Press("RewardUI/Tap");
    Await("LookForIt/Content");
    const SceneObject &speech = *FindByName("LookForIt/Content/Speech"), &bag = *FindByName("Board/Home");
    EXPECT_GT(speech.Position().x, bag.Position().x + bag.Size().x) << "the speaker must not cover the path of the reward";
    Press("LookForIt/Content");
    for (int taps = 0; taps < 3 && game.Record().level == 0; ++taps) {
        Press("Board/Field/Egg");
        Play(4s);
        if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
    }
    EXPECT_EQ(game.Record().level, 1);
    Press("RewardUI/Tap");
    Press("SeeTheMilestones/Content/Spot");
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    EXPECT_TRUE(game.Record().IsTutorialCompleted(game.Row().lesson));
    LeaveMinigame();
}

// If the player leaves the island or closes the game in the first seconds, the introduction starts again.
TEST_P(IntroductionTest, RepeatsAfterInterruption) {
    BeginForTheFirstTime();
    AwaitThat([&] { return Record().startTime > 0; }, "the run to begin");
    const int changedAt = Record().Value("changed_at");
    SceneController::Instance().ReloadHome();
    Await("Box/Skip");
    Save();
    KillAndRestart();
    CloseIntroduction();
    Await(tutorial + "/Icon/Content/Spot");
    EXPECT_EQ(Record().Value("changed_at"), changedAt) << "a repeated tutorial does not count as a change";
}

// In later months there is no tutorial, only a popup that announces the new run.
TEST_P(IntroductionTest, StartPopupRepeatsAfterInterruptionUntilClosed) {
    Begin();
    AwaitThat([&] { return Record().startTime > 0; }, "the run to begin");
    Save();
    KillAndRestart();
    CloseIntroduction();
    Step();  // it counts as seen one frame after it was closed
    Save();
    KillAndRestart();
    Play(10s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking() || Exists("StartAndEndUI")) << "dialog and popup are shown only once";
}

INSTANTIATE_TEST_SUITE_P(All, IntroductionTest, testing::ValuesIn(smashRows), [](const auto& info) { return info.param.edition.Title(); });
}
