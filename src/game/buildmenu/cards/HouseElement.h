// The card of a building that does not exist yet, or of the farm plot. After a plot was placed, placing the next
// one starts at once, as long as the player's level allows more.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "game/core/IMessageHandle.h"

struct BuildingData;

class HouseElement : public MenuCard, public IMessageHandle {
public:
    void InitData(const BuildingData& data);
    void OnClick() override;
    void HandleMessage(const Message& message) override;

private:
    bool IsOnOffer() const override;
    void Refresh() override;
    bool IsFarm() const;
    static void SpawnFarm(std::optional<Vector2Int> preferredCell);

    DESCRIBE(HouseElement, MenuCard)
};
