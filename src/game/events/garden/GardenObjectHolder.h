// One object of home's garden, such as its gate or all its lamps. It has a fixed place, and shows one of the versions that
// the player has collected: a finger that rests on it for a second opens the choice. Where it stands and how it looks is
// told in catalog/events/GardenLook.h.
#pragma once

#include "game/events/garden/GardenGroundChange.h"
#include "game/events/garden/GardenObject.h"
#include "game/objects/moving/MoveableObject.h"
#include "runtime/scene/Template.h"

struct GardenLook;

class GardenObjectHolder : public MoveableObject {
public:
    void Stand(const GardenLook& look);
    const std::string& ID() const override { return id; }

    void SpawnObject(int version, bool overlay, bool interactable);
    void ShowCurrentVersion();
    // A version that the player may put up, with the buttons to do so. `place` books it and tells whether that went well.
    void OnStartBuilding(int version, std::function<bool()> place);
    using MoveableObject::OnStartBuilding;
    void LookAt(Vector3 offset = {}) const;  // the view goes there

    void SetOverlay(bool on) override;  // a rim that breathes
    void SetInteractable(bool on);

    // --- The finger. It never moves anything here: held for a second, it opens the choice of versions ---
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
    // It takes up no cells.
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
    Handle<GardenGroundChange> ground;  // of the ground alone
    Handle<SceneObject> passiveTutNoti;
    std::vector<Handle<GardenObject>> pieces;
    bool isHighlighted = false;
    DESCRIBE(GardenObjectHolder, MoveableObject, id, piece, fxUpgrade, ground, passiveTutNoti)
};
