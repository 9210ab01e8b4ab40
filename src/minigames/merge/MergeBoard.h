// The board of a merge game: the field, the pool of waiting pieces, the selected piece, the progress of the main chain, and the sale.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/merge/MergeField.h"

class MergeBoard : public MinigameBoard {
public:
    MergeEdition& GetMerge() const { return dynamic_cast<MergeEdition&>(GetEdition()); }

    void OnClickSpawn();
    void OnClickShowLevelInfo();
    void OnClickMilestoneInfo();
    void OnClickSale();
    void AutoShowSale() override;

    bool IsReady() const override { return isBuilt; }
    bool IsBeyondLessons() const override { return GetMerge().HighestMain() > 2; }
    void Rebuild() override;
    void OnWonShown() override {}  // the player can continue collecting; leaving ends the run
    void OnEndConfirmed() override { Leave(); }
    bool OnClickReward(const std::string& id) override;

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    bool AsksBeforeLeaving() const override { return GetEdition().Record().isComplete; }

private:
    void UpdateView();
    void UpdateEntityInfo();
    void ShowSale(bool opensByItself);
    // Shows one after the other: the new piece with its story, its rewards, and the end.
    Routine ShowGains(MergeEdition::Gains won);
    Routine ShowCollected(std::vector<RewardAny> taken);
    void SeedLesson();

    Handle<MergeField> field;
    Handle<SceneObject> btnSpawn, panelNextEntitySpawn, panelNoEntity, panelInfoDefault, panelInfo, btnInfo, notiFullBoard, notiNoPieces,
        iconSale;
    Handle<Image> iconNextEntitySpawn, iconEntityMergeInfo;
    Handle<Text> textEntityPoolCount, textEntityMergeInfoName, textEntityMergeInfoDes;
    Handle<ProgressBar> sliderHighestMergeProgress;
    Sound fullBoardClip;
    bool isBuilt = false;
    bool hasSale = false;  // a sale that opens during a visit is shown at the next one
    DESCRIBE(MergeBoard, MinigameBoard, field, btnSpawn, panelNextEntitySpawn, panelNoEntity, panelInfoDefault, panelInfo, btnInfo,
             notiFullBoard, notiNoPieces, iconSale, iconNextEntitySpawn, iconEntityMergeInfo, textEntityPoolCount, textEntityMergeInfoName,
             textEntityMergeInfoDes, sliderHighestMergeProgress, fullBoardClip, OnClickSpawn, OnClickShowLevelInfo, OnClickMilestoneInfo,
             OnClickSale)
};
