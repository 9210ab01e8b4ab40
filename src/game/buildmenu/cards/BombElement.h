// The card of a bomb: one that the player owns, or else one for gems. Its template names the pack.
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
