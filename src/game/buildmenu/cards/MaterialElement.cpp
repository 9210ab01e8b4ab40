#include "game/buildmenu/cards/MaterialElement.h"

#include "game/core/Constants.h"
#include "game/rewards/Rewards.h"

REGISTER(MaterialElement)

void MaterialElement::InitData(const ConfigSellMaterial& row) {
    materialSellData = row;
    Offer(row.id, "SellMaterial/" + row.id);
}

void MaterialElement::Refresh() {
    textQuantity->SetText("x" + std::to_string(materialSellData.count));
    textPrice->SetText(std::to_string(materialSellData.price));
    ShowLock(materialSellData.unlockLevel);
}

void MaterialElement::OnClick() {
    if (!CanPayGems(materialSellData.price, "buy_material")) return;
    Pay({Constants::ID::GEM_ID, materialSellData.price}, id);
    Rewards::Grant({{{id, materialSellData.count}}, id}, icon->Object());
}
