// The board of Smash: the field of eggs, the milestone bar with its chest, the hammers and the sale. It shows what the edition has
// already computed, one tap at a time.
#pragma once

#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/smash/SmashEntity.h"
#include "runtime/scene/Template.h"

class SmashBoard : public MinigameBoard {
public:
    SmashEdition& GetSmash() const { return dynamic_cast<SmashEdition&>(GetEdition()); }

    // --- Taps ---
    void OnClickEgg(SmashEntity& egg);
    void OnClickGetMoreHammer();
    void OnClickMilestoneInfo();
    void OnClickMilestoneIcon();  // shows the rewards of the current milestone
    void OnClickFinalReward();    // shows the final decoration
    void OnClickSale();
    void AutoShowSale() override;
    // For the lessons: taps the first unbroken egg, or returns it to point at.
    void OnClickSmash();
    Handle<SceneObject> EggToShow() const;

    bool IsReady() const override { return !eggs.empty(); }
    bool IsBeyondLessons() const override { return GetSmash().Record().level > 0; }
    void Rebuild() override;
    void OnEndShown() override;

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    void OnSecond() override { iconSale->SetActive(GetSmash().IsSaleDue()); }

private:
    void InitializeEggs();
    void UpdateView();
    void UpdateMilestone();
    Routine ShowHit(Handle<SmashEntity> egg, SmashEdition::HitResult hit);
    Routine ShowFind(std::vector<RewardAny> rewards);

    Template entityTemplate;
    Handle<SceneObject> field, btnHammer, plusIcon, iconBunny, iconSale;
    Handle<Text> textHammerCount;
    Handle<ProgressBar> sliderProgress;
    Handle<PopupGiftInfo> popupGiftInfo, popupDecorInfo;
    Sound eggBreakClip, stoneBreakClip;
    Vector2 spacing{112, 108};

    std::vector<Handle<SmashEntity>> eggs;
    int toolsNotShownYet = 0;  // won, but not shown yet
    DESCRIBE(SmashBoard, MinigameBoard, entityTemplate, field, btnHammer, plusIcon, iconBunny, iconSale, textHammerCount, sliderProgress,
             popupGiftInfo, popupDecorInfo, eggBreakClip, stoneBreakClip, spacing, OnClickGetMoreHammer, OnClickMilestoneInfo,
             OnClickMilestoneIcon, OnClickFinalReward, OnClickSale, OnClickSmash)
};
