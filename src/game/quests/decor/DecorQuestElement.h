// A row in the panel of the decor quests: the current step, a star for each step begun, and a button that leads there or claims it.
#pragma once

#include "game/catalog/Found.h"
#include "game/save/quests/QuestStates.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/CanvasGroup.h"

class DecorQuestElement : public Component {
public:
    void InitData(const std::string& id, std::function<void()> onFind, std::function<void(DecorQuestElement&)> onComplete);
    // Updates the row. A quest that can be claimed moves to the top of the list, a claimed one to its end.
    void Init();
    // Takes the progress from the counters of the island.
    void UpdateProgress();
    void OnClick();
    void OnClickFind();

    SceneObject& RewardIcon() const { return *iconReward; }
    SceneObject& ClaimButton() const { return *btnClaim; }

    Found<DecorQuestData> Data;
    Record<DecorQuestStateElement> State;

private:
    Handle<SceneObject> iconReward, starHolder, bgClaim, panelTarget, panelComplete, btnFind, btnClaim;
    Handle<Text> textNameQuest, textReward;
    Handle<Image> iconRequirement;
    Handle<CanvasGroup> canvasGroup;
    Handle<ProgressBar> sliderProgress;
    std::function<void()> onClickFind;
    std::function<void(DecorQuestElement&)> onCompleteQuest;
    bool canPerformAction = true;
    DESCRIBE(DecorQuestElement, Component, iconReward, starHolder, bgClaim, panelTarget, panelComplete, btnFind, btnClaim, textNameQuest,
             textReward, iconRequirement, canvasGroup, sliderProgress, OnClick, OnClickFind)
};
