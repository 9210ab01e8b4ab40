// The merge board with all that lies around it: the pieces that wait, the one that is chosen, how far the chain is, the sale.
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

    bool IsReady() const override { return isBuilt; }
    bool IsBeyondLessons() const override { return GetMerge().HighestMain() > 2; }
    void Rebuild() override;
    void OnWonShown() override {}  // he may go on collecting; the end is settled on the island
    void OnEndConfirmed() override { Leave(); }
    bool OnClickReward(const std::string& id) override;

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    bool AsksBeforeLeaving() const override { return GetEdition().Record().isComplete; }  // the island ends the run

private:
    void UpdateView();
    void UpdateEntityInfo();
    void ShowSale(bool opensByItself);
    // One after the other: the new piece with its story, what it brought, and the end.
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
    bool hasSale = false;  // one that falls due during a visit waits for the next
    DESCRIBE(MergeBoard, MinigameBoard, field, btnSpawn, panelNextEntitySpawn, panelNoEntity, panelInfoDefault, panelInfo, btnInfo,
             notiFullBoard, notiNoPieces, iconSale, iconNextEntitySpawn, iconEntityMergeInfo, textEntityPoolCount, textEntityMergeInfoName,
             textEntityMergeInfoDes, sliderHighestMergeProgress, fullBoardClip, OnClickSpawn, OnClickShowLevelInfo, OnClickMilestoneInfo,
             OnClickSale)
};
