/*
 * Draws one brick and plays its reactions, but leaves the decision about a tap to the board.
 * OnClick passes the brick up to the board, and Show displays the hits left that its caller hands
 * in, without reading the record.
 */
#include "minigames/brickbreak/BrickEntity.h"

#include "minigames/brickbreak/BrickBoard.h"
#include "runtime/scene/Tweens.h"

REGISTER(BrickEntity)

void BrickEntity::Setup(Vector2Int newCell, int newState) {
    cell = newCell;
    avatar->SetSprite("BrickBreakEntity.png[Brick_" + std::to_string(newState) + "]");
    animHit->Object().SetActive(false);
    chips->SetActive(false);
    dust->SetActive(false);
}

void BrickEntity::OnClick() {
    if (const auto board = Object().GetInParents<BrickBoard>()) board->OnClickBrick(*this);
}

void BrickEntity::PlayAnimHit() {
    Object().MoveToLast();  // draws the hammer in front of the neighbours
    // Switching the object off and on restarts the effect if an earlier swing is still visible.
    animHit->Object().SetActive(false);
    animHit->Object().SetActive(true);
    animHit->Play("hit");
}

void BrickEntity::Show(int stateLeft) {
    constexpr float secondsUntilGone = 1;
    const auto& sparks = stateLeft > 0 ? chips : dust;
    sparks->SetActive(false);
    sparks->SetActive(true);
    if (stateLeft > 0) {
        avatar->SetSprite("BrickBreakEntity.png[Brick_" + std::to_string(stateLeft) + "]");
        PunchScale(avatar->Object(), {-0.08f, -0.08f}, 0.2f);
        return;
    }
    avatar->Object().SetActive(false);
    // The object stays for one second after its picture is hidden, so that the dust can still be
    // seen.
    Tween::Delayed(this, secondsUntilGone, [this] { Destroy(Object()); });
}
