// Animation of a chest that opens. The contents are saved as a pending reward at the start, and paid at the first tap
// after four seconds, or when the game is paused.
#pragma once

#include "game/rewards/Rewards.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/CanvasGroup.h"

class OpenChest : public Component {
public:
    // `boxId` selects the skin of the chest's puppet.
    void Init(const std::vector<CountObject>& rewards, int boxId, std::string source);
    // Pays the reward if it is still pending, and hides the chest.
    void Settle();

    void OnFrame() override;
    void OnPause(bool paused) override;

private:
    Routine Congratulate();

    Handle<SceneObject> elementHolder, congratulationPanel, continueText;
    Template elementTemplate;
    Handle<CanvasGroup> title;
    Handle<Puppet> boxReward;
    Sound openClip, rewardClip;
    SceneEvent OnClickContinue;

    RewardBatch batch;
    double appearTimeStamp = 0;  // game seconds
    DESCRIBE(OpenChest, Component, elementHolder, congratulationPanel, continueText, elementTemplate, title, boxReward, openClip,
             rewardClip, OnClickContinue)
};
