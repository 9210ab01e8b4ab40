// A bomb from the build menu. While the player drags it about it greys what it would take; put down, it is paid and goes off.
#pragma once

#include "game/objects/moving/MoveableObject.h"
#include "game/treasures/bombs/Blast.h"
#include "game/treasures/bombs/Fuse.h"

class Bomb : public MoveableObject {
public:
    // Lets the player place one of that pack: one that he owns, or else a new one for gems.
    static void Place(std::string_view packId);

    const std::string& ID() const override { return id; }
    bool IsExploding() const { return isExploding; }  // unused so far
    void SetSource(bool bought) { isBought = bought; }

    void DrawExplodeRange(bool hasRedTile);
    void UndrawExplodeRange() { blast.Unmark(); }
    void Init(Vector2Int cell) override;

    void OnTouchStart() override;
    void OnStopMoving() override;
    // Helpers walk right over it.
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void OnCreated() override;
    void OnDestroyed() override { UndrawExplodeRange(); }  // the player said no

private:
    void UpdatePosition() override {}
    void CreateGridObject() override { Init(CurrentCellPos()); }
    void Pay() const;
    Routine CountDown();

    std::string id;  // of its pack, and of the item
    Handle<Fuse> fuse;
    Blast blast;
    bool isBought = false;
    bool isExploding = false;
    DESCRIBE(Bomb, MoveableObject, id, fuse)
};
