/*
 * Shows one cell of the ring and its small movements. SetupData remembers whether the cell has a
 * prize, so a later SetRewardActive(true) does not bring up an empty panel.
 */
#include "game/events/boards/LiveopsDiceStepElement.h"

#include "game/liveops/line/LiveopsUtils.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(LiveopsDiceStepElement)

void LiveopsDiceStepElement::SetupData(Sprite tile, const CountObject& prize) {
    if (tile) colorImage->SetSprite(tile);
    hasPrize = bool(prize);
    SetRewardActive(true);
    if (!hasPrize) return;
    SpriteController::ShowIcon(iconReward, prize.id);
    // A tool box reads "x1" whatever its count is.
    textQuantity->SetText("x" + std::to_string(LiveopsUtils::IsToolBox(prize.id) ? 1 : prize.count));
}

void LiveopsDiceStepElement::SetRewardActive(bool active) { rewardPanel->SetActive(active && hasPrize); }

void LiveopsDiceStepElement::Dip() {
    // A dip begun during another tween could take a lowered position for the resting one, and the
    // tile would then stay too low.
    if (Tween::IsAnyRunning(&Object())) return;
    constexpr float depth = 7, seconds = 0.09f;
    const Vector2 rest = Object().GetRect().position;
    MoveAnchoredTo(Object(), rest - Vector2{0, depth}, seconds).OnEnd([this, rest] {
        MoveAnchoredTo(Object(), rest, seconds * 2).Ease(EaseKind::OutBack);
    });
}

void LiveopsDiceStepElement::BobAfter(float seconds) {
    animator->SetEnabled(false);
    DelayInvoke([this] { animator->SetEnabled(true); }, seconds);
}
