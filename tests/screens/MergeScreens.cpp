/*
 * Pictures the board and the popups of the merge minigame for three editions, which share one walk
 * and differ in event id and icon name. The walk leads from the icon with a full pool through the
 * lesson to a board filled by hand. It then opens the popups one after another, waiting for each
 * to be gone before the next, and ends with the win and the sale. The edition's data is changed
 * directly, so the board has to be rebuilt before it shows the new pieces.
 */
#include "game/ads/AdsController.h"
#include "minigames/kit/ConfirmEndUI.h"
#include "minigames/kit/SaleUI.h"
#include "minigames/kit/StartAndEndUI.h"
#include "minigames/merge/LevelUpUI.h"
#include "minigames/merge/MergeBoard.h"
#include "minigames/merge/MergeLevelInfoUI.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
class MergeScreenTest : public WithMinigames<WithStore<ScreenTest>> {
protected:
    void WalkThrough(const std::string& event, const std::string& icon) {
        ScheduleEvent(event);
        StartGameAt({.level = 12, .quests = {"q11_03"}});
        AwaitRun();
        // Casting to a reference throws if the event is not a merge edition, so a wrong id stops
        // the walk here.
        auto& merge = dynamic_cast<MergeEdition&>(Editions::Get(event));
        merge.AddPieces(Merge::EntityEnum::Main, 1, 500);
        Picture<"LowerPlace">(icon + "_full", 2s);
        // Empties the pool again, so the 500 pieces do not get into the lesson.
        merge.Data().itemsInPool.clear();
        OpenMinigame(icon);
        Picture<"Board">(icon + "_lesson", 1500ms);
        Press("Set/Content/Spot");
        Press("SetAgain/Content/Spot");
        Picture<"Board">(icon + "_drag", 2s);
        const Handle<SceneObject> lessons = FindByName("Lessons");
        // Hides the steps of the lesson instead of playing them through, so the board beneath can
        // be pictured.
        for (SceneObject* step : lessons->Children()) step->SetActive(false);
        Picture<"Board">(icon + "_no_piece", 200ms);
        // Records the lesson as completed, so the board rebuilt below no longer has it ahead.
        merge.Record().tutorialsCompleted = {merge.Row().lesson};
        merge.Record().currentTutorial = {};
        using enum Merge::EntityEnum;
        const std::pair<Merge::EntityEnum, int> pieces[] = {{Main, 1}, {Main, 5}, {Energy, 2}, {Main, 2}, {Gem, 1},   {Main, 7},
                                                            {Main, 4}, {Main, 4}, {Box, 2},    {Main, 3}, {Chest, 1}, {Main, 8}};
        // Starts at cell 7 and skips occupied cells. A cell that was just filled counts as
        // occupied, so the next piece moves on by at least one. The board needs twelve free cells
        // from here on.
        int cell = 7;
        for (const auto& [type, level] : pieces) {
            while (*merge.Data().itemsInBoard[std::size_t(cell)]) ++cell;
            merge.Data().itemsInBoard[std::size_t(cell)] = Merge::EntityInfo::New(type, level);
        }
        merge.Data().highestMergeLevel = {{0, 8}, {1, 2}};
        merge.AddPieces(Main, 2, 34);
        MinigameBoard::Current()->Rebuild();
        lessons->SetActive(false);
        Tap("Field/Pieces");
        Picture<"Board">(icon);
        Press("Board/Chain");
        Picture<"MilestoneInfoUI">(icon, 2s);
        Press("MilestoneInfoUI/Panel/Close");
        AwaitGone("MilestoneInfoUI");
        MergeLevelInfoUI::Instance()->Show(merge, Main, 5);
        Picture<"MergeLevelInfoUI">(icon);
        MergeLevelInfoUI::Instance()->OnClickClose();
        AwaitGone("MergeLevelInfoUI");
        MergeLevelInfoUI::Instance()->Show(merge, Energy, 2);
        Picture<"MergeLevelInfoUI">(icon + "_short");
        MergeLevelInfoUI::Instance()->OnClickClose();
        AwaitGone("MergeLevelInfoUI");
        Press("Board/Help");
        Picture<"MinigameHelpUI">(icon, 2s);
        Press("MinigameHelpUI/Panel/Close");
        AwaitGone("MinigameHelpUI");
        // One level above the highest Main piece on the board, which is 8.
        LevelUpUI::Instance()->Show(merge, 9);
        Picture<"LevelUpUI">(icon);
        LevelUpUI::Instance()->OnClickClose();
        AwaitGone("LevelUpUI");
        RewardUI::Show(merge, {{"Main_3", 1, false}, {"Energy_2", 2, false}, {"ss_001", 5, true}});
        Picture<"RewardUI">(icon, 1500ms);
        Press("RewardUI/Tap");
        AwaitGone("RewardUI");
        ConfirmEndUI::Instance()->Show(*MinigameBoard::Current());
        Picture<"ConfirmEndUI">(icon);
        Press("ConfirmEndUI/Panel/Stay");
        AwaitGone("ConfirmEndUI");
        StartAndEndUI::Instance()->ShowEnd(merge, StartAndEndUI::SmashEventState::FINISH);
        Picture<"StartAndEndUI">(icon + "_won");
        Press("StartAndEndUI/Panel/Won/Finish");
        AwaitGone("StartAndEndUI");
        *TimeManager::alterTime += 7200;
        merge.ChooseSale();
        Scenes::FindFirst<MergeBoard>()->OnClickSale();
        Picture<"SaleUI">(icon);
        // Editions whose sale is not for videos end here. For the others, videos are counted as
        // watched until the quota is used up, and the popup that is still open is pictured once
        // more.
        if (!merge.IsSaleForVideos()) return;
        while (AdsController::Instance()->HasQuota(merge.AdsName())) AdsController::Instance()->OnWatchAdsCompleted(merge.AdsName());
        Picture<"SaleUI">(icon + "_until_tomorrow");
    }
};
}

SCREENS_WITH(MergeScreenTest, MergeValentine) { WalkThrough("merge_valentine", "Valentine"); }
SCREENS_WITH(MergeScreenTest, MergeFarm) { WalkThrough("Merge_Farm", "Farm"); }
SCREENS_WITH(MergeScreenTest, MergeBeach) { WalkThrough("Merge_Beach", "Beach"); }
