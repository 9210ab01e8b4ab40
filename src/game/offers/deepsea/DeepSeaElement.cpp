#include "game/offers/deepsea/DeepSeaElement.h"

#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/offers/deepsea/DeepSeaDive.h"
#include "game/rewards/Rewards.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/store/IAPPackController.h"

REGISTER(DeepSeaElement)
REGISTER(DeepSeaItem)
REGISTER(DeepSeaIAP)

void DeepSeaElement::InitData(const SaleDeepSeaReward& step, int stepIndex) {
    index = stepIndex;
    Object().name = "Depth" + std::to_string(index);
    Fill(step);
}

void DeepSeaElement::RefreshStatus(int current, int lastShown) {
    Object().SetActive(index >= current && index <= lastShown);
    highlightBg->SetActive(index == current);
    button->SetActive(index == current);
    disableBtn->SetActive(index != current);
    connectImage->SetActive(index < lastShown);
}

void DeepSeaItem::Fill(const SaleDeepSeaReward& step) {
    reward = step.rewards;
    SpriteController::ShowIcon(icon, reward.id);
    const auto decoration = ConfigWrapperDecoration::GetDecorationData(reward.id);
    const bool yields = decoration && decoration->maxCharge > 0;
    amountText->SetText(yields ? "+ " : "X " + std::to_string(reward.count));
    decorText->SetActive(yields);
    if (yields) decorYield->Show({decoration->reward.id, decoration->maxCharge * decoration->reward.count});
}

void DeepSeaItem::OnClickClaim() {
    if (index != DataWrapperSaleDeepSea::CurrentPackIndex() || !DeepSeaDive::HasActive()) return;
    Rewards::Grant({{reward}, "sale_deep_sea"}, icon->Object());
    DeepSeaDive::TakeStep("Free" + std::to_string(index));
}

void DeepSeaIAP::Fill(const SaleDeepSeaReward& step) {
    const Pack* pack = IAPPackController::ExpectPack(step.packName);
    std::vector<CountObject> contents = pack ? pack->Contents() : std::vector<CountObject>();
    std::ranges::stable_sort(contents, {}, [](const CountObject& item) {
        return item.id == Constants::ID::GEM_ID ? 0 : item.id == Constants::ID::ENERGY_ID ? 1 : 2;
    });
    SaleElement::ShowAll(items, contents);
    buyBtn->SetupPack(step.packName);
}
