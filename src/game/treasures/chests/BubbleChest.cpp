/*
 * Shows an item and its count in a bubble that grows from nothing and then floats around the
 * position it had when it was created.
 */
#include "game/treasures/chests/BubbleChest.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Random.h"
#include "runtime/scene/Tweens.h"

REGISTER(BubbleChest)

void BubbleChest::InitData(const CountObject& data) {
    SpriteController::ShowIcon(bubbleIcon, data.id);
    quantityText->SetText(std::to_string(data.count));
}

void BubbleChest::Appear(float seconds) {
    // A bubble can appear again while it still floats. Without stopping the old routine and
    // tweens, two movements would pull at it, and it would start away from its place.
    StopAllRoutines();
    Tween::StopAll(&Object());
    Object().SetAnchoredPosition(startPos);
    Object().SetLocalScale(0);
    ScaleTo(Object(), 1, seconds);
    StartRoutine(Float());
}

Routine BubbleChest::Float() {
    co_await RealSeconds(1);
    while (true) {
        const float seconds = Random::Range(1.0f, 2.0f);
        // Each round goes up to 10 units up or down and then back to the start, with the same
        // duration both ways. Offsets are measured from startPos, so they don't add up.
        for (const float offset : {Random::Range(-10.0f, 10.0f), 0.0f}) {
            MoveAnchoredTo(Object(), Axis::Y, startPos.y + offset, seconds).Ease(EaseKind::InOutSine);
            co_await RealSeconds(seconds);
        }
    }
}
