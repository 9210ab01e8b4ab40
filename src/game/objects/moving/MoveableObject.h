// Base of objects that the player can place and move: buildings, plots, animals, decorations. The player lifts an object by holding it
// down for a second, drags it over green (free) or red ground, and confirms or cancels in `MoveObjectUI`. Subclasses save the result.
//
// Its template needs a collider, and a `SortingGroup` on `avatarHolder` or one of its parents. The local height of `avatarHolder` is
// 0 while the object is not lifted.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/GridObject.h"
#include "game/story/Findable.h"
#include "runtime/base/Tween.h"
#include "runtime/drawing/Drawable.h"
#include "runtime/ui/Pointer.h"

struct Placing {
    std::optional<Vector2Int> near;  // preferred cell; the middle of the screen if empty
    float lookAbove = 1.5f;          // how far above the object the camera looks, so that tall objects are fully visible
};

class MoveableObject : public GridObject, public IMessageHandle, public IPointerTarget, public Findable {
public:
    // Creates an object from the template of its id, on free ground near the middle of the screen, and lets the player place it. To
    // charge for it, add another yes callback to `MoveObjectUI`.
    static Handle<MoveableObject> StartPlacing(std::string_view id, SceneObject& parent, Placing placing = {});

    bool CanMove() const { return canMove; }
    bool IsCurrent() const;  // being moved or placed

    // --- Changing only the position, not the occupied and blocked cells ---
    void MoveToCell(Vector2Int cell);
    void MoveToWorld(Vector3 point);
    void MoveToScreen(Vector2 point);  // unused so far
    // --- Changing only the occupied and blocked cells ---
    void PickUp();
    void PutDown();

    // --- Touch ---
    virtual void OnTouchStart();
    virtual void OnTouchDrag();  // every frame
    virtual void OnTouchEnd();
    virtual void ActivateArrow();  // after half of the hold that lifts it
    void CheckCancelHoldFingerAction();

    // --- Moving and placing ---
    virtual void OnStartMoving();
    virtual void OnStopMoving();  // puts it down on `OriginPos`
    virtual void OnStartBuilding();
    virtual void OnStopBuilding();
    virtual void SetOverlay(bool on);  // draws it in front of everything else

    ArrowSpot GetArrowSpot() const override;
    void HandleMessage(const Message& message) override;
    void OnPointerDown() final;
    void OnEnabled() override;

protected:
    virtual void UpdatePosition() = 0;    // a move was confirmed: saves the new cell
    virtual void CreateGridObject() = 0;  // a new object was confirmed: creates its saved record

    void DrawPreview() const;
    static void SetArrowInactive();
    // The arrow appears above this point.
    virtual Vector3 HeldPoint() const { return Object().Position(); }

    bool canMove = true;
    Handle<SceneObject> avatarHolder;  // the part that is lifted and bounces
    float offsetYMoving = 0.35f;       // height while lifted
    bool buildOnAllZone = false;       // also in zones where building is otherwise not allowed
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

    Vector2 mouseOffset;   // from the object to the pointer, in pixels; keeps the object from jumping when it is dragged
    bool touchUI = false;  // the current press is on the UI, or touches on the island are blocked
    Tween lift;
    std::optional<SortingLayer> restingLayer;
};
