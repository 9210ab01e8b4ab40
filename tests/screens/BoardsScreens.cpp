#include "game/events/boards/LiveopsDiceBuyRollUI.h"
#include "game/events/boards/LiveopsDiceMilestoneUI.h"
#include "game/events/boards/SaleDiceNoelPopup.h"
#include "game/rewards/RewardPanel.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithBoards.h"
#include "tests/support/WithStore.h"

SCREENS_WITH(WithBoards<ScreenTest>, BoardsLagoon) {
    StartLagoon();
    Lagoon().AddEnergy(230);
    Lagoon().AddPoint(90);
    Picture<"UIPlay">("dice");
    OpenBoard("LiveopsDiceIcon");
    Picture<"Board">("lagoon", 2s);
    Press("Controls/Roll");
    Picture<"Board">("lagoon_throw", 1700ms);
    AwaitThat([] { return DiceBoardUI::Current()->IsAtRest() || RewardPanel::IsShowing(); }, "the pawn to land");
    Picture<"RewardPanel">("dice");
    Press("RewardPanel/Panel/Collect");
    Lagoon().AddEnergy(-100);  // not enough to roll again
    Press("Controls/Roll");
    Picture<"Board">("lagoon_hint", 600ms);
    Press("Ladder/Mark5");
    Picture<"Board">("lagoon_prizes");
    Press("Controls/Help");
    Picture<"Board">("lagoon_lesson", 2s);
}

SCREENS_WITH(WithBoards<WithStore<ScreenTest>>, BoardsWinter) {
    StartWinter();
    Winter().AddEnergy(230);
    Winter().AddPoint(45);
    Picture<"UIPlay">("dice_noel");
    OpenBoard("LiveopsDiceNoelIcon");
    Picture<"Board">("winter", 2s);
    Press("Controls/Shelf");
    Winter().ClaimMilestone(0);
    Picture<"LiveopsDiceMilestoneUI">("", 1s);
    Press("Prize3");
    Picture<"ResourceMissingSingle">("snowflakes");
    Press("ResourceMissingSingle/Panel/Close");
    AwaitGone("ResourceMissingSingle");
    Press("LiveopsDiceMilestoneUI/Panel/Close");
    AwaitGone("LiveopsDiceMilestoneUI");
    LiveopsDiceBuyRollUI::Instance()->Show();
    Picture<"LiveopsDiceBuyRollUI">();
    Press("LiveopsDiceBuyRollUI/Panel/Close");
    AwaitGone("LiveopsDiceBuyRollUI");
    SaleDiceNoelPopup::Instance()->Show();
    Picture<"SaleDiceNoelPopup">("", 1500ms);
    Press("SaleDiceNoelPopup/Panel/Close");
    AwaitGone("SaleDiceNoelPopup");
    Press("Controls/Roll");
    Picture<"Board">("winter_throw", 1900ms);
}

SCREENS_WITH(WithBoards<ScreenTest>, BoardsLagoonTutorial) {
    StartLagoon();
    TutorialController::Instance()->ActivateTut("tt_liveops_dice");
    PictureAndTap<"Icon">("lagoon");
    PictureAndTap<"Ring">("lagoon");
    PictureAndTap<"Throw">("lagoon");
}

SCREENS_WITH(WithBoards<ScreenTest>, BoardsWinterTutorial) {
    StartWinter();
    TutorialController::Instance()->ActivateTut("tt_liveops_dice_noel");
    PictureAndTap<"Icon">("winter");
    PictureAndTap<"Shelf">("winter");
    PictureAndTap<"Throw">("winter");
}
