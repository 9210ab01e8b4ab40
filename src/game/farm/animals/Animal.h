// An animal in its pen. A tap feeds it. Some time later, it gives an item and is hungry again. In between, it wanders around the pen.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/BuildingData.h"
#include "game/farm/FarmObject.h"
#include "game/farm/GrowthPanel.h"
#include "game/farm/ItemBubble.h"
#include "game/save/island/PlacedStates.h"
#include "runtime/animation/Animator.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class Animal : public FarmObject {
public:
    void Init(const std::shared_ptr<AnimalState>& saved);
    void Init(Vector2Int cell) override;
    // For show only: the animal wanders around there, but occupies no cells and is not saved.
    void Visit(Vector2Int cell);
    bool CanHarvest() const { return canHarvest; }

    void OnClick() override;
    void Feed();
    void OnClickComplete();
    void ForceComplete();
    void PlaySound() const;

    // Helpers can walk through a pen.
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void OnStartBuilding() override;
    void HandleMessage(const Message& message) override;
    ArrowSpot GetArrowSpot() const override;

private:
    void CreateGridObject() override;
    void UpdatePosition() override;
    void CountAsBuilt();

    // --- Feeding and collecting ---
    void ShowState();
    Routine Grow();
    std::int64_t SecondsUntilReady() const;
    void Eat();
    void EatWhatWasBought();
    void Collect();

    // --- Wandering ---
    Routine Wandering();
    std::vector<Vector2Int> FindWay() const;
    void Move(const std::vector<Vector2Int>& path);
    void ChangePose(Vector3 direction);
    void EndMove();
    void StandStill();

    Handle<SceneObject> figure;      // the moving part, with its bubbles
    Handle<SceneObject> animHolder;  // mirrored by direction; the sprites look to the left
    Handle<Animator> anim;           // states: "Idle", "Touch", "Walk", "Eat"
    Handle<SceneObject> food;        // in the trough while the animal is fed
    Handle<ItemBubble> panelHarvest, panelHungry;
    Handle<GrowthPanel> panelGrow;
    Template fxFed;
    Sound touchClip, harvestClip, finishGemClip;

    Record<AnimalState> animalState;
    Found<AnimalData> data;
    bool canHarvest = false;
    RoutineHandle growth;
    Tween walk;
    DESCRIBE(Animal, FarmObject, figure, animHolder, anim, food, panelHarvest, panelHungry, panelGrow, fxFed, touchClip, harvestClip,
             finishGemClip, OnClickComplete, ForceComplete)
};
