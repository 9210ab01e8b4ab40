// The card of a bomb. If the player has none, it is bought with gems. The pack's id is set in the template.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/offers/GemToEnergy.h"

class BombElement : public MenuCard {
public:
    void OnClick() override;
    void OnCreated() override;

private:
    void Refresh() override;

    Handle<SceneObject> panelPrice, panelQuantity;
    Handle<Text> textEnergy;
    GemToEnergy pack;
    DESCRIBE(BombElement, MenuCard, panelPrice, panelQuantity, textEnergy)
};
