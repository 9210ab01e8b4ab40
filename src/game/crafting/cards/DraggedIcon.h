// The picture of a card, on its way to the slots under the player's finger. The place that takes it glows meanwhile.
#pragma once

#include "game/crafting/cards/DragCard.h"
#include "runtime/sound/Sound.h"

class DraggedIcon : public Component {
public:
    void PickUp(const DragCard& card);
    bool IsCarried() const { return Object().IsActiveSelf(); }
    void Hide();

    std::function<void(bool)> onHover;  // in each frame: whether it is above the zone
    std::function<void()> onDrop;       // on the zone

    void OnFrame() override;
    void OnDisabled() override { glow->SetActive(false); }

private:
    Handle<Image> icon;
    Handle<SceneObject> zone, glow;
    Sound pickUpClip;
    DESCRIBE(DraggedIcon, Component, icon, zone, glow, pickUpClip)
};
