// The card of one reward at a side quests' milestone, free or of the pass.
#pragma once

#include "game/catalog/quests/SideQuestMapData.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class RewardButtonGroup : public Component {
public:
    // A decoration that yields something shows all that it will give, in place of its quantity.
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
