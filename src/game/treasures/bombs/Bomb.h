// A bomb from the build menu. While the player drags it, the resources in its range are greyed out. Once placed, it is paid and explodes.
#pragma once

#include "game/objects/moving/MoveableObject.h"
#include "game/treasures/bombs/Blast.h"
#include "game/treasures/bombs/Fuse.h"

class Bomb : public MoveableObject {
public:
    // Lets the player place a bomb of this pack: one from the inventory or, if there is none, a new one for gems.
    static void Place(std::string_view packId);

    const std::string& ID() const override { return id; }
    bool IsExploding() const { return isExploding; }  // unused so far
    void SetSource(bool bought) { isBought = bought; }

    void DrawExplodeRange(bool hasRedTile);
    void UndrawExplodeRange() { blast.Unmark(); }
    void Init(Vector2Int cell) override;

    void OnTouchStart() override;
    void OnStopMoving() override;
    // Helpers can walk over it.
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void OnCreated() override;
    void OnDestroyed() override { UndrawExplodeRange(); }  // the player has cancelled

private:
    void UpdatePosition() override {}
    void CreateGridObject() override { Init(CurrentCellPos()); }
    void Pay() const;
    Routine CountDown();

    std::string id;  // of its pack and of the item
    Handle<Fuse> fuse;
    Blast blast;
    bool isBought = false;
    bool isExploding = false;
    DESCRIBE(Bomb, MoveableObject, id, fuse)
};
