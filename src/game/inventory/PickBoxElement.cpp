/*
 * Fills a card with one set of items, remembers the set, and later gives it to the player.
 */
#include "game/inventory/PickBoxElement.h"

#include "game/rewards/RewardElement.h"
#include "game/rewards/Rewards.h"

REGISTER(PickBoxElement)

void PickBoxElement::InitData(const std::vector<CountObject>& data, std::function<void(int)> onClickChoose) {
    rewardDatas = data;
    onChoose = std::move(onClickChoose);
    RewardElement::Fill(*listItems, itemTemplate, data);
    OnClickChoose(false);
}

void PickBoxElement::EarnItem(const std::string& source) {
    Rewards::Give({rewardDatas, source});
    // Each item flies from the child with the same index, so the children must stay in the order
    // of rewardDatas.
    for (std::size_t i = 0; i < rewardDatas.size(); ++i) Rewards::Fly({rewardDatas[i]}, listItems->Child(i));
}
