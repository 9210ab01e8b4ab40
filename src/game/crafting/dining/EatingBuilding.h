// The dining table. It shows the player's food, and the helpers sit down at it for a meal.
#pragma once

#include "game/objects/buildings/BuildingObject.h"

class EatingBuilding : public BuildingObject {
public:
    void Init(Vector2Int cell) override;
    void OpenFunctionPanel() override;
    void Eat();

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void LevelUp() override;
    void ActivateCurrentFoodPlacement();
    void SpawnFoodOnTable();

    Handle<SceneObject> eatingPos;            // its children are the seats, one for each helper
    Handle<SceneObject> foodPlacementHolder;  // its children are the layouts, one for each level
    Handle<SceneObject> activeFoodPlacement;
    DESCRIBE(EatingBuilding, BuildingObject, eatingPos, foodPlacementHolder)
};
