// An object on sale in the garden's panel: its picture, its name and its price in points. Template: garden/Element.
#pragma once

#include "game/catalog/events/EventGarden.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class GardenElement : public Component {
public:
    void Setup(const GardenObjectConfig& object, int event, std::function<void()> newOnClick);
    void Init(int points);  // `points` are the points that the player has
    void OnClick() { onClick(); }

private:
    Handle<Text> textName, textPrice;
    Handle<Image> iconObject, iconPoint, bgText;
    Sprite bgTextNormal, bgTextCanBuy;
    Handle<SceneObject> highlight, tick, panelPrice;
    GardenObjectConfig data;
    int version = 0;
    std::function<void()> onClick;
    DESCRIBE(GardenElement, Component, textName, textPrice, iconObject, iconPoint, bgText, bgTextNormal, bgTextCanBuy, highlight, tick,
             panelPrice, OnClick)
};
