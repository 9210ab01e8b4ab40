// Whatever the player can pick up and put elsewhere, or put up new: buildings, plots, animals, decorations. A finger that
// rests on it for a second lifts it; then it is dragged over green or red ground until `MoveObjectUI` says yes or no.
// What that means for the save is the business of each kind.
//
// Its template needs a collider, and a `SortingGroup` at or above `avatarHolder`, which rests at the local height 0.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/GridObject.h"
#include "game/story/Findable.h"
#include "runtime/base/Tween.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/ui/Pointer.h"

struct Placing {
    std::optional<Vector2Int> near;  // else the middle of the screen
    float lookAbove = 1.5f;          // the camera, so that what is tall is seen whole
};

class MoveableObject : public GridObject, public IMessageHandle, public IPointerTarget, public Findable {
public:
    // Makes a new one from the template of its id, on free ground near the middle of the screen, and lets the player place
    // it. Who sells it takes the price in a further callback of the yes button.
    static Handle<MoveableObject> StartPlacing(std::string_view id, SceneObject& parent, Placing placing = {});

    bool CanMove() const { return canMove; }
    bool IsCurrent() const;  // lifted, or being placed

    // --- Only its place: the cells that it takes up and blocks stay as they are ---
    void MoveToCell(Vector2Int cell);
    void MoveToWorld(Vector3 point);
    void MoveToScreen(Vector2 point);  // unused so far
    // --- Only those cells ---
    void PickUp();
    void PutDown();

    // --- The finger ---
    virtual void OnTouchStart();
    virtual void OnTouchDrag();  // in each frame
    virtual void OnTouchEnd();
    virtual void ActivateArrow();  // halfway to being lifted
    void CheckCancelHoldFingerAction();

    // --- Moving and placing ---
    virtual void OnStartMoving();
    virtual void OnStopMoving();  // down on `OriginPos`
    virtual void OnStartBuilding();
    virtual void OnStopBuilding();
    virtual void SetOverlay(bool on);  // in front of everything else

    ArrowSpot GetArrowSpot() const override;
    void HandleMessage(const Message& message) override;
    void OnPointerDown() final;
    void OnEnabled() override;

protected:
    virtual void UpdatePosition() = 0;    // a move was confirmed: save its new cell
    virtual void CreateGridObject() = 0;  // a new one was confirmed: make its record

    void DrawPreview() const;
    static void SetArrowInactive();
    // Over this the arrow appears.
    virtual Vector3 HeldPoint() const { return Object().Position(); }

    bool canMove = true;
    Handle<SceneObject> avatarHolder;  // what is lifted and bounces
    float offsetYMoving = 0.35f;       // how high
    bool buildOnAllZone = false;       // also where the island allows nothing else
    DESCRIBE(MoveableObject, GridObject, canMove, avatarHolder, offsetYMoving, buildOnAllZone)

private:
    friend class CleanBuildingZone;

    static Routine FollowFinger(Handle<MoveableObject> touched);
    Vector2Int FreeCellNear(Vector2Int middle, bool alsoNearClouds) const;
    bool IsAllowedAt(Vector2Int cell) const;
    bool IsUnderPointer() const;
    bool HasFingerStrayed() const;
    void FollowPointer();
    Tween& LiftTo(float height);

    Vector2 mouseOffset;   // from its place on the screen to the finger, so that it does not jump
    bool touchUI = false;  // this press was not meant for the island
    Tween lift;
    std::optional<SortingLayer> restingLayer;
};
