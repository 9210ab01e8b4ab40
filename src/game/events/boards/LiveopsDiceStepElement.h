// A cell of the ring: a thick tile, and on it the prize for whoever lands there.
#pragma once

#include "game/catalog/events/LiveopsDiceConfig.h"
#include "runtime/animation/Animator.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LiveopsDiceStepElement : public Component {
public:
    void SetupData(Sprite tile, const CountObject& prize);  // without a tile for its colour, it keeps that of its template
    // Under the pawn it is hidden.
    void SetRewardActive(bool active);
    // It gives way as the pawn lands on it.
    void Dip();
    // Prizes bob one after the other, from the middle of the way outwards.
    void BobAfter(float seconds);

private:
    Handle<SceneObject> rewardPanel;
    Handle<Image> colorImage, iconReward;
    Handle<Text> textQuantity;
    Handle<Animator> animator;
    bool hasPrize = false;
    DESCRIBE(LiveopsDiceStepElement, Component, rewardPanel, colorImage, iconReward, textQuantity, animator)
};
