// The lighthouse's collection, a page of its popup: each recipe that has opened brings a gift, once.
#pragma once

#include "game/crafting/lighthouse/LighthouseUnlockElement.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

class LighthouseRewardPopup : public Component {
public:
    void Show(std::function<void()> onClosePopup);
    void Close();
    void CheckNotiActive();  // the mark on its button, while a gift waits

private:
    void ReFreshPopup();
    void EarnReward(int index);

    Template element;
    Handle<SceneObject> list, notiUnlockReward;
    std::vector<Handle<LighthouseUnlockElement>> listElements;
    std::function<void()> onClose;
    DESCRIBE(LighthouseRewardPopup, Component, element, list, notiUnlockReward, Close)
};
