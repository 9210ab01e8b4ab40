// The icon of a card while the player drags it to the slots. The drop zone glows meanwhile.
#pragma once

#include "game/crafting/cards/DragCard.h"
#include "runtime/sound/Sound.h"

class DraggedIcon : public Component {
public:
    void PickUp(const DragCard& card);
    bool IsCarried() const { return Object().IsActiveSelf(); }
    void Hide();

    std::function<void(bool)> onHover;  // called every frame; true while the icon is over the drop zone
    std::function<void()> onDrop;       // called when the icon is dropped there

    void OnFrame() override;
    void OnDisabled() override { glow->SetActive(false); }

private:
    Handle<Image> icon;
    Handle<SceneObject> zone, glow;
    Sound pickUpClip;
    DESCRIBE(DraggedIcon, Component, icon, zone, glow, pickUpClip)
};
