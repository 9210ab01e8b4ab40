// One decor quest on the panel: its current step, a star for each step begun, and a button to go there or to claim it.
#pragma once

#include "game/catalog/Found.h"
#include "game/save/quests/QuestStates.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/CanvasGroup.h"

class DecorQuestElement : public Component {
public:
    void InitData(const std::string& id, std::function<void()> onFind, std::function<void(DecorQuestElement&)> onComplete);
    // Shows how things stand. What is claimed moves to the end of the list, what can be claimed to its top.
    void Init();
    // From what the island has counted.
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
