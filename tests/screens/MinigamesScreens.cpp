/*
 * Walks through the minigame screens. One fixture method takes an event id and a picture prefix,
 * so the events smash and FindGame_Pearl go through the same sequence of start, board, sale,
 * rewards and end. A further walk schedules five events together and pictures a tutorial. The
 * order matters, because each step opens on the state that the step before it left, and cheats and
 * direct writes to the save take the place of long play.
 */
#include "game/story/TutorialController.h"
#include "minigames/kit/ConfirmEndUI.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/kit/StartAndEndUI.h"
#include "minigames/smash/SmashEdition.h"
#include "minigames/smash/SmashSaleUI.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
class MinigameScreenTest : public WithMinigames<WithStore<ScreenTest>> {
protected:
    // Opens every screen that the editions share, with the pictures and texts of one edition.
    void WalkThrough(const std::string& event, const std::string& icon) {
        ScheduleEvent(event);
        LetNewsAppear();
        StartGameAt({.level = 8, .items = {{"ss_001", 120}}});
        Press("Box/Skip");
        Picture<"StartAndEndUI">(icon + "_start");
        Press("StartAndEndUI/Panel/Start/Go");
        AwaitGone("StartAndEndUI");
        Picture<"LowerPlace">(icon);

        // The cast to a reference throws std::bad_cast if the edition of this event is not a
        // SmashEdition, so a wrong event id ends the walk here.
        auto& game = dynamic_cast<SmashEdition&>(Editions::Get(event));
        OpenMinigame(icon);
        Picture<"Board">(icon + "_lesson", 1500ms);
        LeaveByHelp(game);
        Picture<"Board">(icon);
        // Sets the level to one below the number of milestones, for example 9 if there were 10.
        // The board is rebuilt afterwards so that the next picture comes from a board built for
        // that level.
        game.CheatSetLevel(game.Rules().theme.milestones - 1);
        MinigameBoard::Current()->Rebuild();
        Picture<"Board">(icon + "_last");

        Press("Milestones/Chest");
        Picture<"Board">(icon + "_chest");
        Press("Board/Final");
        Picture<"Board">(icon + "_grand_prize");
        Press("Board/Ladder");
        Picture<"MilestoneInfoUI">(icon, 2s);
        Press("MilestoneInfoUI/Panel/Close");
        AwaitGone("MilestoneInfoUI");
        Press("Board/Help");
        Picture<"MinigameHelpUI">(icon, 2s);
        Press("MinigameHelpUI/Panel/Close");
        AwaitGone("MinigameHelpUI");

        *TimeManager::alterTime += 7200;
        // With no tools left, the press on Board/Tools further down leads to OutOfHammerUI.
        game.CheatSetTools(0);
        Press("Board/Sale");
        Picture<"SmashSaleUI">(icon);
        Press("Pack1/Buy");
        Picture<"PurchaseSheet">(icon);
        Press("Choice/Cancel");
        AwaitGone("PurchaseSheet");
        Press("SmashSaleUI/Panel/Close");
        AwaitGone("SmashSaleUI");
        Press("Board/Tools");
        Picture<"OutOfHammerUI">(icon);
        // The save changes while the popup is still open. Closing it and pressing Board/Tools
        // again gives a second picture from the new state.
        DataWrapperItem::SetGem(0);
        DataWrapperItem::AddItem("ss_005", 1);
        Press("OutOfHammerUI/Panel/Close");
        AwaitGone("OutOfHammerUI");
        Press("Board/Tools");
        Picture<"OutOfHammerUI">(icon + "_without_gems");
        Press("OutOfHammerUI/Panel/Close");
        AwaitGone("OutOfHammerUI");

        // Index 4 is the fifth entry, so both editions need at least five milestone rewards.
        RewardUI::Show(game, game.MilestoneRewards()[4], RewardUI::Layout::Milestone);
        Picture<"RewardUI">(icon + "_chest", 4s);
        Press("RewardUI/Tap");
        RewardUI::Show(game, {{game.Rules().finalDecoration, 1, true}}, RewardUI::Layout::FinalReward);
        Picture<"RewardUI">(icon + "_final", 1s);
        Press("RewardUI/Tap");
        AwaitGone("RewardUI");
        // Tools were set to 0 above. They are refilled so that ConfirmEndUI is pictured with 13
        // left.
        game.CheatSetTools(13);
        ConfirmEndUI::Instance()->Show(*MinigameBoard::Current());
        Picture<"ConfirmEndUI">(icon);
        Press("ConfirmEndUI/Panel/Stay");
        AwaitGone("ConfirmEndUI");
        game.Record().isComplete = true;
        // With the icon Smash, FINISH gives the variant Smash_won and END gives Smash_over.
        for (const auto state : {StartAndEndUI::SmashEventState::FINISH, StartAndEndUI::SmashEventState::END}) {
            StartAndEndUI::Instance()->ShowEnd(game, state);
            Picture<"StartAndEndUI">(icon + (state == StartAndEndUI::SmashEventState::END ? "_over" : "_won"));
        }
    }

private:
    // Plays the first hit under the tutorial, from the step TapAnEgg to LookForIt. The list of
    // completed tutorials is replaced, not extended, so afterwards it holds just the lesson of
    // this edition.
    void LeaveByHelp(SmashEdition& game) {
        game.Record().tutorialsCompleted = {game.Row().lesson};
        Press("TapAnEgg/Content/Spot");
        Play(500ms);
        // No settling time, because the 500ms played above already choose the moment. The default
        // of 700ms would picture a later frame.
        Picture<"Board">("hit", 0ms);
        Await("RewardUI");
        Picture<"RewardUI">("prize");
        Press("RewardUI/Tap");
        Press("LookForIt/Content");
        Play(1s);
    }
};
}

SCREENS_WITH(MinigameScreenTest, Smash) { WalkThrough("smash", "Smash"); }
SCREENS_WITH(MinigameScreenTest, Pearl) { WalkThrough("FindGame_Pearl", "Pearl"); }

SCREENS_WITH(MinigameScreenTest, MinigameInvitation) {
    for (const char* event : {"smash", "egg_miner", "FindGame_Pearl", "brick_break", "Merge_Farm"}) ScheduleEvent(event);
    StartGameAt({.level = 12, .quests = {"q11_03"}});
    AwaitRun();
    // The tutorial is taken off the list in the save first, so that it is activated as one not yet
    // recorded there.
    std::erase(DataController::Data().tutorials, "tut_merge_farm");
    TutorialController::Instance()->ActivateTut("tut_merge_farm");
    Picture<"tut_merge_farm">("", 2s);
}
