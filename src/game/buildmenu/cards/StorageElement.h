// The card of something that the player owns and has not placed.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"

class StorageElement : public MenuCard {
public:
    void InitData(const CountObject& stored);
    void OnClick() override;

private:
    bool IsOnOffer() const override { return count >= 1; }
    void Refresh() override { textQuantity->SetText("x" + std::to_string(count)); }

    int count = 0;
    DESCRIBE(StorageElement, MenuCard)
};
