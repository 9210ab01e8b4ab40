// A row in the panel of the side quests: what to do, the progress, its points, and a button that leads there or claims them.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/shell/kit/ProgressBar.h"
#include "runtime/ui/CanvasGroup.h"

class SideQuestElement : public Component, public IMessageHandle {
public:
    void InitData(const SideQuestRun& itsRun, const QuestData& quest, std::function<void(SideQuestElement&)> onComplete,
                  std::function<void(const std::string&)> onFind);
    // Updates the row. A quest that can be claimed moves to the top of the list, a claimed one to its end.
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
