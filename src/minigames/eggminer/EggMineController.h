// The egg mine with all that lies around it: the level's points, the hooks, the sale. It shows what the edition has decided, one
// catch at a time; the record may be ahead of it.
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
    // What lies in the earth on the screen.
    EggsMiner::EggField& Field() const { return levelController->Field(); }

    // --- Taps ---
    void OnStartGame();
    void ClickDown();  // the finger comes down on the earth
    void OnClickGetMoreHook();
    void OnClickLevels();
    void OnClickChest();  // what this level gives
    void OnClickSaleIcon();
    // The lessons, which are given over an empty field, are over.
    void LoadFirtLevel() { LoadLevel(GetMiner().Dig()); }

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
    int level = 1, points = 0;  // as they are shown
    int hooksOnTheirWay = 0;    // won, but not shown yet
    DESCRIBE(EggMineController, MinigameBoard, levelController, claw, buttonStart, levelIcon, btnHook, plusIcon, iconSale, expGroup,
             textExp, levelTxt, extraHookTxt, progressPoint, popupGiftInfo, OnStartGame, ClickDown, OnClickGetMoreHook, OnClickLevels,
             OnClickChest, OnClickSaleIcon, LoadFirtLevel)
};
