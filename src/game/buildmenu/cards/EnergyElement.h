// The card of an energy pack, which costs gems. The pack's id is set in the template.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/offers/GemToEnergy.h"

class EnergyElement : public MenuCard {
public:
    void OnClick() override;
    void OnCreated() override;

private:
    void Refresh() override;

    Handle<SceneObject> tagSale;
    Handle<Text> textSale;
    GemToEnergy pack;
    DESCRIBE(EnergyElement, MenuCard, tagSale, textSale)
};
