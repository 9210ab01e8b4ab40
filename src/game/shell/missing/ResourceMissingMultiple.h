// Popup for missing ingredients of a recipe or missing animal food. The player can buy all of them at once, or look for one.
#pragma once

#include "game/core/CountObject.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/missing/ResourceMissingElement.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"

class ResourceMissingMultiple : public BasePopup<ResourceMissingMultiple> {
public:
    // Before quest "q2_09" is completed, this does nothing and calls none of the callbacks. `why`, such as "craft_t_01", is reported to
    // analytics.
    void Init(std::vector<CountObject> missing, std::function<void()> onBought, const std::function<void()>& onAppear,
              std::function<void()> onClosed, std::string why);
    void OnClickBuy();
    void OnClickClose() override;

private:
    Handle<SceneObject> panelSaleMiniEvent;
    Handle<Text> textGemPresale;
    Handle<Text> textGem;
    Sound appearClip;
    std::vector<Handle<ResourceMissingElement>> elements;
    Handle<PassiveTutorialObject> passiveTutObject;
    std::vector<CountObject> missingItems;
    std::string purpose;
    int price = 0;
    bool hasClick = false;
    std::function<void()> onClick;
    std::function<void()> onClose;
    DESCRIBE(ResourceMissingMultiple, Popup, panelSaleMiniEvent, textGemPresale, textGem, appearClip, elements, OnClickBuy)
};
