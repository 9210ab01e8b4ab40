// The card of an animal. The first one of a kind is free, the second one costs gems. There is only one dog: it is
// free for players who got it from the gift calendar, and the others can buy it once the calendar has ended.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/island/BuildingData.h"

class AnimalElement : public MenuCard {
public:
    void InitData(const AnimalData& data);
    void SpawnAnimal();
    void OnClick() override { SpawnAnimal(); }

private:
    bool IsOnOffer() const override;
    void Refresh() override;
    bool IsDog() const { return id == "a_04"; }
    int MostAnimals() const { return IsDog() ? 1 : 2; }
    int CountOnIsland() const;
    bool CostsGems() const;

    Handle<SceneObject> buyPanel, freePanel;
    AnimalData animalData;
    DESCRIBE(AnimalElement, MenuCard, buyPanel, freePanel, SpawnAnimal)
};
