#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "tests/support/GameTest.h"

namespace {
struct DialogTest : GameTest, IMessageHandle, Referable {
    DialogTest() {
        StartNewGame();
        MessageManager::AddSubscriber(QenMessageType::OnCompleteDialog, this);
    }
    void HandleMessage(const Message& message) override { completed.push_back(message.Get<std::string>(0)); }
    void Show(const std::string& id) {
        DialogController::Instance()->Show(id);
        Play(1s);
    }
    using Ids = std::vector<std::string>;
    Ids completed;
};

TEST_F(DialogTest, IsPlayedOnceLineByLineWithHiddenHud) {
    Show("d_forest");
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("d_forest_1"));
    EXPECT_FALSE(UIHolder::Instance()->IsUIActive());
    Tap("Stage/Speech");
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("d_forest_2"));
    Tap("Stage/Speech");
    Tap("Dialog/Box");
    EXPECT_EQ(completed, Ids{"d_forest"}) << "a tap on the closing box does not complete another dialog";
    EXPECT_TRUE(UIHolder::Instance()->IsUIActive());

    Show("d_forest");
    EXPECT_FALSE(Exists("Dialog/Box"));
    EXPECT_EQ(completed, (Ids{"d_forest", "d_forest"}));
}

TEST_F(DialogTest, TapWhileDialogOpensSkipsNoLine) {
    DialogController::Instance()->Show("d_forest");
    Play(500ms);
    for (const char* button : {"Stage/Speech", "Box/Skip"}) TapAt(PlaceToTap(button));
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("d_forest_1"));
    EXPECT_TRUE(completed.empty());
}

TEST_F(DialogTest, TapWhileTutorialOpensSkipsNoLine) {
    TutorialController::Instance()->ActivateTut("tt2_9");
    PlayUntil([&] { return Exists("Beyond/Content"); });
    const Vector2 finger = PlaceToTap("Beyond/Content");
    Play(300ms);
    TapAt(finger);
    Play(1s);
    EXPECT_TRUE(Exists("Beyond/Content"));
    TapAt(finger);
    Play(1s);
    EXPECT_FALSE(Exists("Beyond/Content"));
}

TEST_F(DialogTest, TapRightAfterDialogPressesNoHudButton) {
    const Vector2 place = PlaceToTap("Buttons/Storage");
    Show("d_forest");
    for (int line = 0; line < 2; ++line) {
        TapAt(place);
        Play(500ms);
    }
    AwaitGone("Dialog/Box");
    TapAt(place);
    Play(500ms);
    EXPECT_FALSE(Exists("InventoryUI"));
    TapAt(place);
    Play(500ms);
    EXPECT_TRUE(Exists("InventoryUI"));
}

TEST_F(DialogTest, FirstTapAfterDialogWorksElsewhere) {
    Show("d_forest");
    Tap("Stage/Speech");
    Tap("Stage/Speech");
    const Vector2 place = PlaceToTap("Buttons/Storage");
    TapAt(place);  // too early: the box is still closing
    AwaitGone("Dialog/Box");
    TapAt(place);
    Play(500ms);
    EXPECT_TRUE(Exists("InventoryUI"));
}

TEST_F(DialogTest, SpeakerStepsForwardAndPeterReplacesLockedCharacter) {
    Show("d_bench");
    EXPECT_EQ(TextOf("Stage/Name0"), "Peter");
    Tap("Box/Skip");

    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    Show("ds_nhanvatma");
    Play(1s);
    Tap("Stage/Speech");
    Play(1s);
    EXPECT_EQ(TextOf("Stage/Name1"), "Grayson");
    EXPECT_FALSE(Exists("Stage/Name0"));
    EXPECT_EQ(FindByName("Slot1")->LocalScale(), (Vector2{-1, 1}));
    EXPECT_EQ(FindByName("Slot0")->LocalScale(), (Vector2{0.85f, 0.85f}));
}

TEST_F(DialogTest, DialogOpenedWhileAnotherClosesStays) {
    Show("d_forest");
    Tap("Box/Skip");
    DialogController::Instance()->ShowInTutorial("d_start");
    Play(2s);
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("d_start_1"));
}

TEST_F(DialogTest, RepeatedTutorialDialogReportsCompletionWithDelay) {
    DataWrapperTutorialDialog::CompleteDialog("d_start");
    DialogController::Instance()->ShowInTutorial("d_start");
    EXPECT_TRUE(completed.empty());
    Play(100ms);
    EXPECT_EQ(completed, Ids{"d_start"});
}

TEST_F(DialogTest, MissingEnergyDialogIsShownOnlyBeforeEnergyTutorial) {
    const auto fellWithoutEnergy = [this] {
        DataWrapperItem::SetItem("ss_000", 0);
        Await("r_21 at -6,-25");
        Tap("r_21 at -6,-25");
        Play(500ms);
        Tap("HarvestBubble/Bubble");
        Play(1s);
    };
    DataWrapperTutorialDialog::CompleteTutorial("tt_energy");
    fellWithoutEnergy();
    EXPECT_FALSE(Exists("Notify"));
    EXPECT_FALSE(Exists("Dialog/Box"));
    UIHolder::Instance()->CloseAllPopups();

    std::erase(DataController::Data().tutorials, "tt_energy");
    fellWithoutEnergy();
    EXPECT_EQ(TextOf("Speech/Line"), Strings::Get("d_energy_1"));
    Play(8s);
    const Vector2 place = FindByName("Peter")->Position().XY();
    Play(15s);
    EXPECT_EQ(FindByName("Peter")->Position().XY(), place);
}

TEST_F(DialogTest, HudReturnsWhenDialogIsHiddenFromOutside) {
    Show("d_forest");
    DialogController::Instance()->Popup().SetActive(false);
    Play(1100ms);
    EXPECT_TRUE(UIHolder::Instance()->IsUIActive());
}

TEST_F(DialogTest, QuestDialogMissedByKillIsShownAtNextStart) {
    DialogController::Instance()->Show("d_quarry");
    DialogController::Instance()->Show("d_forest", true);
    DataController::SaveData(false);
    DataController::CheckSaveData(true);
    Kill();
    Strings::Select("en");
    StartGame();
    AwaitThat([] { return DialogController::IsAnybodySpeaking(); }, "the quest's dialog to open");
    EXPECT_EQ(DialogController::Instance()->CurrentDialogId(), "d_forest");
    EXPECT_FALSE(DataWrapperTutorialDialog::HasDialogPlayed("d_quarry")) << "the dialog can be requested again";
    Tap("Box/Skip");
    Restart();
    Play(3s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking());
}
}
