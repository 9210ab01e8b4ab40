#include "game/buildmenu/cards/EnergyElement.h"

#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/rewards/Rewards.h"

REGISTER(EnergyElement)

void EnergyElement::OnCreated() {
    pack = *ConfigWrapperEnergyPack::GetEnergyPackById(id);
    Offer(pack.id, pack.id);
}

void EnergyElement::Refresh() {
    textQuantity->SetText(std::to_string(pack.energy));
    textPrice->SetText(std::to_string(pack.gem));
    textSale->SetKey("menu_more", {std::to_string(pack.sale)});
    tagSale->SetActive(pack.sale > 0);
}

void EnergyElement::OnClick() {
    if (!CanPayGems(pack.gem, "buy_energy")) return;
    Pay({Constants::ID::GEM_ID, pack.gem}, id);
    Rewards::Grant({{{Constants::ID::ENERGY_ID, pack.energy}}, id}, icon->Object());
    MessageManager::SendMessage({QenMessageType::OnBuyEnergy, id});
}
