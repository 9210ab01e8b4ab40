// The card of a bundle of materials, which costs gems.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/offers/SaleConfig.h"

class MaterialElement : public MenuCard {
public:
    void InitData(const ConfigSellMaterial& row);
    void OnClick() override;

private:
    void Refresh() override;

    ConfigSellMaterial materialSellData;
    DESCRIBE(MaterialElement, MenuCard)
};
