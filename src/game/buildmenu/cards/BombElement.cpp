#include "game/buildmenu/cards/BombElement.h"

#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/treasures/bombs/Bomb.h"

REGISTER(BombElement)

void BombElement::OnCreated() {
    pack = *ConfigWrapperEnergyPack::GetEnergyPackById(id);
    Offer(pack.id, pack.id);
}

void BombElement::Refresh() {
    const int owned = DataWrapperItem::GetItem(id);
    textEnergy->SetKey("bomb_saves", {std::to_string(pack.energy)});
    textPrice->SetText(std::to_string(pack.gem));
    textQuantity->SetText("x" + std::to_string(owned));
    panelQuantity->SetActive(owned > 0);
    panelPrice->SetActive(owned < 1);
}

void BombElement::OnClick() {
    if (DataWrapperItem::GetItem(id) < 1 && !CanPayGems(pack.gem, "buy_bomb")) return;
    CloseBuildMenu();
    Bomb::Place(id);
}
