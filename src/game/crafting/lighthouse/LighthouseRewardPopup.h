// The collection page of the lighthouse's popup. Every unlocked recipe gives a gift, once.
#pragma once

#include "game/crafting/lighthouse/LighthouseUnlockElement.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

class LighthouseRewardPopup : public Component {
public:
    void Show(std::function<void()> onClosePopup);
    void Close();
    void CheckNotiActive();  // shows a marker on the page's button while a gift can be claimed

private:
    void ReFreshPopup();
    void EarnReward(int index);

    Template element;
    Handle<SceneObject> list, notiUnlockReward;
    std::vector<Handle<LighthouseUnlockElement>> listElements;
    std::function<void()> onClose;
    DESCRIBE(LighthouseRewardPopup, Component, element, list, notiUnlockReward, Close)
};
