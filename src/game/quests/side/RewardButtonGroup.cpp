/*
 * Draws a reward card in two independent parts: Fill sets what the reward is, ShowState whether it
 * was received or can be claimed. They touch different widgets, so the state can be redrawn alone.
 */
#include "game/quests/side/RewardButtonGroup.h"

#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(RewardButtonGroup)

void RewardButtonGroup::Fill(const SideQuestRewardData& reward) {
    // An empty id means there is no reward, and the whole card is hidden.
    Object().SetActive(!reward.id.empty());
    if (reward.id.empty()) return;
    const std::string quantity = std::to_string(reward.quantity);
    SpriteController::ShowIcon(iconReward, reward.id);
    specialBG->SetActive(reward.hasSpecialBackground);
    // The amount is added to the name from 2 upwards: 1 gives the bare name, 3 gives the name and
    // " x 3".
    textName->SetText(GameUtils::GetTranslateText("name_" + reward.id) + (reward.quantity < 2 ? "" : " x " + quantity));
    textQuantity->SetText(quantity);

    const auto decoration = ConfigWrapperDecoration::GetDecorationData(reward.id);
    const bool yields = decoration && decoration->maxCharge >= 1 && decoration->reward.count >= 1;
    textQuantity->Object().SetActive(!reward.hasSpecialBackground && !yields);
    energyPanel->SetActive(yields);
    if (!yields) return;
    // The total over all charges: 5 charges of 2 give "+10".
    energyPanel->GetInChildren<Text>(true)->SetText("+" + std::to_string(decoration->maxCharge * decoration->reward.count));
    SpriteController::ShowIcon(energyPanel->Find("Yield")->Get<Image>(), decoration->reward.id);
}

void RewardButtonGroup::ShowState(bool isReceived, bool canClaim) {
    // A received reward locks the button. canClaim changes just the highlight.
    buttonReward->SetInteractable(!isReceived);
    iconTick->SetActive(isReceived);
    highlight->SetActive(canClaim);
    canvasGroup->SetAlpha(isReceived ? 0.5f : 1);
}
