// The board of the egg mine: the claw over the field, the points of the level, the hooks and the sale. It shows what the edition has
// already computed, one catch at a time.
#pragma once

#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "minigames/eggminer/ClawController.h"
#include "minigames/eggminer/MinerEdition.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/RewardUI.h"
#include "runtime/ui/CanvasGroup.h"

class EggMineController : public MinigameBoard {
public:
    MinerEdition& GetMiner() const { return dynamic_cast<MinerEdition&>(GetEdition()); }
    // The field that is shown.
    EggsMiner::EggField& Field() const { return levelController->Field(); }

    // --- Taps ---
    void OnStartGame();
    void ClickDown();  // the player touches the field
    void OnClickGetMoreHook();
    void OnClickLevels();
    void OnClickChest();  // shows the rewards of the current level
    void OnClickSaleIcon();
    void AutoShowSale() override;
    // Called at the end of the lessons, during which the field is empty.
    void LoadFirtLevel() { LoadLevel(GetMiner().RemainingField()); }

    bool IsAtRest() const override { return claw->IsResting() && !IsShowing(); }
    bool IsBeyondLessons() const override { return GetMiner().Record().level > 1; }
    void Rebuild() override;

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    void OnSecond() override { iconSale->SetActive(GetMiner().Sale().IsActive()); }

private:
    void LoadLevel(EggsMiner::EggField field);
    void UpdateView();
    Routine ShowCatch(MinerEdition::Catch won);
    void Updatepoint(int won);

    Handle<LevelController> levelController;
    Handle<ClawController> claw;
    Handle<SceneObject> buttonStart, levelIcon, btnHook, plusIcon, iconSale;
    Handle<CanvasGroup> expGroup;
    Handle<Text> textExp, levelTxt, extraHookTxt;
    Handle<ProgressBar> progressPoint;
    Handle<PopupGiftInfo> popupGiftInfo;

    MinerEdition::Catch caught;
    int level = 1, points = 0;  // as shown; the record may be ahead
    int hooksNotShownYet = 0;   // won, but not shown yet
    DESCRIBE(EggMineController, MinigameBoard, levelController, claw, buttonStart, levelIcon, btnHook, plusIcon, iconSale, expGroup,
             textExp, levelTxt, extraHookTxt, progressPoint, popupGiftInfo, OnStartGame, ClickDown, OnClickGetMoreHook, OnClickLevels,
             OnClickChest, OnClickSaleIcon, LoadFirtLevel)
};
