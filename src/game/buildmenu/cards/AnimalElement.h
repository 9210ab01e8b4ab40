// The card of an animal. The first of a kind is free and the second costs gems. There is one dog: it is shown once the
// calendar of gifts is over, and is free for who got it there.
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
