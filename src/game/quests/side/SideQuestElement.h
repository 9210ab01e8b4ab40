// One side quest on the panel: what to do, how far it is, its points, and a button to go there or to claim them.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/CanvasGroup.h"

class SideQuestElement : public Component, public IMessageHandle {
public:
    void InitData(const SideQuestRun& itsRun, const QuestData& quest, std::function<void(SideQuestElement&)> onComplete,
                  std::function<void(const std::string&)> onFind);
    // Shows how things stand. What can be claimed moves to the top of the list, what is claimed to its end.
    void Init();
    void UpdateText();
    void OnClickComplete();
    void OnClickFind();
    void HandleMessage(const Message& message) override;

    SceneObject& RewardIcon() const { return iconReward->Object(); }
    SceneObject& ClaimButton() const { return *textClaim; }

    QuestData Data;
    Record<SideQuestElementState> State;

private:
    bool IsFinished() const { return State->progress >= Data.requirement.count; }

    Handle<Image> icon, iconReward;
    Handle<Text> textDescription, textRewardQuantity;
    Handle<ProgressBar> progressBar;
    Handle<CanvasGroup> canvasGroup;
    Handle<SceneObject> bgComplete, rewardGroup, tick, iconFind, textClaim, textReward;
    SideQuestRun run;
    std::function<void(SideQuestElement&)> onClickComplete;
    std::function<void(const std::string&)> onClickFind;
    DESCRIBE(SideQuestElement, Component, icon, iconReward, textDescription, textRewardQuantity, progressBar, canvasGroup, bgComplete,
             rewardGroup, tick, iconFind, textClaim, textReward, OnClickComplete, OnClickFind)
};
