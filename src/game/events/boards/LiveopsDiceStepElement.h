// A cell of the ring: a tile with a prize.
#pragma once

#include "game/catalog/events/LiveopsDiceConfig.h"
#include "runtime/animation/Animator.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class LiveopsDiceStepElement : public Component {
public:
    void SetupData(Sprite tile, const CountObject& prize);  // an empty `tile` keeps the template's tile
    // The prize is hidden while the pawn stands on the cell.
    void SetRewardActive(bool active);
    // Moves the tile down and up again, when the pawn steps on it.
    void Dip();
    // Starts the prize's animation after `seconds`. Different delays let the prizes move one after the other.
    void BobAfter(float seconds);

private:
    Handle<SceneObject> rewardPanel;
    Handle<Image> colorImage, iconReward;
    Handle<Text> textQuantity;
    Handle<Animator> animator;
    bool hasPrize = false;
    DESCRIBE(LiveopsDiceStepElement, Component, rewardPanel, colorImage, iconReward, textQuantity, animator)
};
