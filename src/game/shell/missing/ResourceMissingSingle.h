// Popup for a single missing item, such as energy for a tree or a tool for an old log. The player can buy the missing amount, or
// look for it.
#pragma once

#include "game/shell/missing/MissingPrice.h"
#include "game/shell/missing/ResourceMissingElement.h"
#include "game/shell/popups/Popup.h"

class ResourceMissingSingle : public BasePopup<ResourceMissingSingle> {
public:
    // `onBought` runs after the purchase and has to save it. Before quest "q2_09" is completed, the popup opens only for gems.
    // For gems, it asks whether to spend `missingAmount` of them to end a waiting time.
    // It closes as soon as `isStillOffered` returns false.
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
    Handle<SceneObject> hourglass;  // shown instead of `element` when the popup ends a waiting time
    std::string id;
    int amount = 0;
    int price = 0;
    bool hasClick = false;
    std::function<void()> onClick;
    std::function<bool()> isOffered;
    DESCRIBE(ResourceMissingSingle, Popup, panelSaleMiniEvent, textGemPresale, textTitle, textDescription, textPrice, element, hourglass,
             OnClickBuy)
};
