// The steps of a tutorial, and what is saved while one runs.
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/TutorialController.h"
#include "game/story/TutorialStep.h"
#include "runtime/scene/Template.h"
#include "tests/support/GameTest.h"

namespace {
class TutorialTest : public GameTest {
protected:
    TutorialTest() {
        StartNewGame();
        ReplaceTutorials();
    }
    // Replaces the island's tutorials with the two from tests/content.
    void ReplaceTutorials() {
        Destroy(*FindByName("Tutorials"));
        Step();
        PlayerPrefController::SkipTutorial = false;
        Instantiate(Template::Load("tutorials/Lessons"));
        PlayerPrefController::SkipTutorial = true;
    }
    static void Start(const std::string& id) { TutorialController::Instance()->ActivateTut(id); }
    static void TapStep(std::string_view name) { FindByName(name)->Get<ClickTutorialElement>()->OnClickChangeState(); }
    static void Build(std::string id) { MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, 1}); }
    static void Skip() { MessageManager::SendMessage({QenMessageType::OnCompleteTutorial}); }
    static bool HasPlayed(std::string_view id) { return DataWrapperTutorialDialog::HasTutorialPlayed(id); }
    void FinishShortOne() {
        Start("short");
        Play(2500ms);
        ASSERT_FALSE(RunningTutorial::Any());
    }
};
}

TEST_F(TutorialTest, AdvancesStepByStepToEnd) {
    Start("long");
    EXPECT_TRUE(TouchInputHelper::Instance()->IsBlocked());
    TapStep("First");
    TapStep("First");
    EXPECT_TRUE(Exists("First")) << "a step cannot be skipped by a quick second tap";
    Play(1s);
    TapStep("First");
    Play(1s);
    EXPECT_TRUE(Exists("Second")) << "several taps on the first step advance only one step";

    Build("b_03");
    Play(100ms);
    EXPECT_TRUE(Exists("Second"));
    Build("b_02");
    Play(100ms);
    TapStep("Third");
    EXPECT_FALSE(HasPlayed("long"));
    Play(1s);
    EXPECT_TRUE(HasPlayed("long"));
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_FALSE(TouchInputHelper::Instance()->IsBlocked());
    EXPECT_TRUE(Exists("None"));
}

TEST_F(TutorialTest, SkippedTutorialDoesNotAffectNextOne) {
    Start("long");
    TapStep("First");
    Skip();
    Start("short");
    TapStep("First");
    Play(1s);
    EXPECT_EQ(TutorialController::Instance()->ActiveTutorial(), "short");
    EXPECT_FALSE(HasPlayed("long"));

    Play(2s);
    EXPECT_TRUE(HasPlayed("short"));
    Start("long");
    EXPECT_TRUE(Exists("First")) << "an interrupted tutorial starts again";
}

TEST_F(TutorialTest, RestartDuringTutorialRestoresSaveFromItsStart) {
    const int gems = Owned("ss_001");
    Start("short");
    DataWrapperItem::AddItem("ss_001", 5);
    Play(1s);
    EXPECT_TRUE(HasPlayed("short")) << "the tutorial counts as played when its last step starts";
    Restart();
    EXPECT_EQ(Owned("ss_001"), gems);
    EXPECT_FALSE(HasPlayed("short"));
}

TEST_F(TutorialTest, ProgressAfterTutorialSurvivesRestart) {
    const int gems = Owned("ss_001");
    FinishShortOne();
    DataWrapperItem::AddItem("ss_001", 5);
    DataController::SaveData(false);
    EXPECT_TRUE(DataController::HasBackUp()) << "an ordinary save is delayed, so the backup still exists";
    Restart();
    EXPECT_EQ(Owned("ss_001"), gems + 5);
    EXPECT_TRUE(HasPlayed("short"));
}

TEST_F(TutorialTest, NextTutorialKeepsItsOwnBackup) {
    FinishShortOne();
    Play(5s);
    Start("long");
    Play(10s);
    EXPECT_TRUE(DataController::HasBackUp());
    Skip();
    Play(9s);
    EXPECT_TRUE(DataController::HasBackUp());
    Play(2s);
    EXPECT_FALSE(DataController::HasBackUp());

    Start("long");
    Destroy(TutorialController::Instance()->Object());
    Step();
    EXPECT_FALSE(DataController::HasBackUp()) << "the backup is removed together with the island";
}
