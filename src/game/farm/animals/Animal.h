// An animal in its pen. A tap feeds it; some time later it has something to give, and is hungry again. In between it
// wanders about the pen.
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
    // Only to be looked at: it strolls about there, takes up no room and is in no save.
    void Visit(Vector2Int cell);
    bool CanHarvest() const { return canHarvest; }

    void OnClick() override;
    void Feed();
    void OnClickComplete();
    void ForceComplete();
    void PlaySound() const;

    // One can walk through a pen.
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void OnStartBuilding() override;
    void HandleMessage(const Message& message) override;
    ArrowSpot GetArrowSpot() const override;

private:
    void CreateGridObject() override;
    void UpdatePosition() override;
    void CountAsBuilt();

    // --- Hungry, fed, ready ---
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

    Handle<SceneObject> figure;      // what walks, with its bubbles
    Handle<SceneObject> animHolder;  // is mirrored; pictures look to the left
    Handle<Animator> anim;           // "Idle", "Touch", "Walk", "Eat"
    Handle<SceneObject> food;        // in its trough while it is fed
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
