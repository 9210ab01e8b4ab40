// The card of one reward at a milestone of the side quests, either free or from the pass.
#pragma once

#include "game/catalog/quests/SideQuestMapData.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class RewardButtonGroup : public Component {
public:
    // For a decoration that gives something, shows how much it gives in total instead of the quantity.
    void Fill(const SideQuestRewardData& reward);
    void ShowState(bool isReceived, bool canClaim);

private:
    Handle<Button> buttonReward;
    Handle<Text> textQuantity, textName;
    Handle<SceneObject> iconTick, specialBG, highlight, energyPanel;
    Handle<CanvasGroup> canvasGroup;
    Handle<Image> iconReward;
    DESCRIBE(RewardButtonGroup, Component, buttonReward, textQuantity, textName, iconTick, specialBG, highlight, energyPanel, canvasGroup,
             iconReward)
};
