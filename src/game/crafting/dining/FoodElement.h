// The card of a dish. Shows how many the player has, without those on the plates.
#pragma once

#include "game/crafting/cards/DragCard.h"

class FoodElement : public DragCard {
public:
    void Init(std::string foodId);
    void SetPlaced(int onPlates);
    int Left() const;

    void HandleMessage(const Message&) override { SetPlaced(placed); }
    void OnEnabled() override;

private:
    int placed = 0;
    DESCRIBE(FoodElement, DragCard)
};
