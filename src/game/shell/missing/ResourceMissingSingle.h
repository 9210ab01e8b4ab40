// The player lacks one thing, such as energy for a tree or a tool for an old log: buy the rest, find it, or leave it.
#pragma once

#include "game/shell/missing/MissingPrice.h"
#include "game/shell/missing/ResourceMissingElement.h"
#include "game/shell/popups/Popup.h"

class ResourceMissingSingle : public BasePopup<ResourceMissingSingle> {
public:
    // Does nothing before quest "q2_09" is done: `onClick`, which follows a purchase, may never come.
    // For gems it asks, at any time, whether to spend so many on ending a wait.
    // What is offered only for a time goes as soon as `isStillOffered` says no.
    void Show(const std::string& itemId, int missingAmount, std::function<void()> onBought, std::function<bool()> isStillOffered = {});
    void OnClickBuy();

    void OnFrame() override;

private:
    Handle<SceneObject> panelSaleMiniEvent;
    Handle<Text> textGemPresale;
    Handle<Text> textTitle;
    Handle<Text> textDescription;
    Handle<Text> textPrice;
    Handle<ResourceMissingElement> element;
    Handle<SceneObject> hourglass;  // in its place when a wait is ended
    std::string id;
    int amount = 0;
    int price = 0;
    bool hasClick = false;
    std::function<void()> onClick;
    std::function<bool()> isOffered;
    DESCRIBE(ResourceMissingSingle, Popup, panelSaleMiniEvent, textGemPresale, textTitle, textDescription, textPrice, element, hourglass,
             OnClickBuy)
};
