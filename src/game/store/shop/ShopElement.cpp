#include "game/store/shop/ShopElement.h"

#include "game/store/CustomPack.h"
#include "game/store/IAPPackController.h"

REGISTER(ShopElement)

void ShopElement::OnCreated() {
    const Pack* pack = IAPPackController::ExpectPack(Object().GetInChildren<CustomPack>(true)->PackName());
    if (!pack) return Object().SetActive(false);
    for (std::size_t i = 0; i < rewardText.size(); ++i) rewardText[i]->SetText(std::to_string(pack->AmountAt(i)));
    saleText->SetText("+" + std::to_string(pack->sale) + "%");
    tagSale->SetActive(pack->sale > 0);
}
