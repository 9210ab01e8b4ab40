// One seed in the tray, with how much of its crop the player has. It is grey until the player reaches the required level.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

class PlantElement : public Component, public IPointerTarget {
public:
    void OnClick();

    bool TakesDrags() const override { return true; }
    void OnDrag(Vector2) override;
    void OnPointerClick() override { OnClick(); }
    void OnEnabled() override;
    void OnFrame() override;

private:
    bool IsUnlocked() const;

    std::string id;
    Handle<Image> icon;
    Handle<SceneObject> stock;  // shows how much of the crop the player has
    Handle<Text> textAmount, textLock;
    Handle<SceneObject> selection;
    DESCRIBE(PlantElement, Component, id, icon, stock, textAmount, textLock, selection, OnClick)
};
