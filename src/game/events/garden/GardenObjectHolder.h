// One object of the garden, such as the gate or all the lamps. It has a fixed place, and shows one of the versions
// that the player has collected. Holding a finger on it for a second opens the choice of versions.
// catalog/events/GardenLook.h explains how its place and look are defined.
#pragma once

#include "game/events/garden/GardenGroundChange.h"
#include "game/events/garden/GardenObject.h"
#include "game/objects/moving/MoveableObject.h"
#include "runtime/scene/Template.h"

struct GardenLook;

class GardenObjectHolder : public MoveableObject {
public:
    void SetUp(const GardenLook& look);
    const std::string& ID() const override { return id; }

    void SpawnObject(int version, bool overlay, bool interactable);
    void ShowCurrentVersion();
    // Shows a version in the garden, with buttons to place it or to cancel. `place` buys the version and returns whether that succeeded.
    void OnStartBuilding(int version, std::function<bool()> place);
    using MoveableObject::OnStartBuilding;
    void LookAt(Vector3 offset = {}) const;  // moves the camera to the object

    void SetOverlay(bool on) override;  // a pulsing outline
    void SetInteractable(bool on);

    // --- Touches. The object never moves; holding it for a second opens the choice of versions ---
    void OnTouchStart() override;
    void OnTouchDrag() override;
    void OnTouchEnd() override { CheckCancelHoldFingerAction(); }
    void OnPointerClick() override;
    void OnStartMoving() override;
    void OnStopMoving() override;
    void OnStopBuilding() override;

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;

protected:
    Vector3 HeldPoint() const override;

private:
    // Garden objects occupy no cells.
    void Init(Vector2Int) override {}
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void UpdatePosition() override {}
    void CreateGridObject() override {}

    bool HasChoice() const;
    void ShowHint() const;
    Vector3 Middle() const;

    std::string id;
    Template piece, fxUpgrade;
    Handle<GardenGroundChange> ground;  // only set for the ground
    Handle<SceneObject> passiveTutNoti;
    std::vector<Handle<GardenObject>> pieces;
    bool isHighlighted = false;
    DESCRIBE(GardenObjectHolder, MoveableObject, id, piece, fxUpgrade, ground, passiveTutNoti)
};
