// The bonus that a purchase brings once: what it is and the way to the shop, and afterwards the thanks.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/base/Event.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class PopupFirstIAP : public BasePopup<PopupFirstIAP> {
public:
    // Where no popup can be shown, it comes with the next island. The thanks are shown once.
    static void Show(std::function<void()> afterOffer = {});
    static void ShowInTurn(std::string_view taskName);
    static void ShowIfPostponed();
    // True once, while the offer stands: for a shop or a sale that has just closed.
    static bool TakeAutoOpen();
    // Offers that lie open make way.
    static inline PerRun<Event<>> onThanks;

    void OnClickGoToShop();
    void OnClickElement(int index);
    void OnFrame() override;

private:
    void Enable();
    void OnTweenComplete() override;

    Handle<SceneObject> popupOffer, popupBought;
    std::vector<Handle<SceneObject>> elements;
    Handle<SceneObject> panelRewardDes;
    Handle<Text> textRewardDes;
    Sound rewardClip;
    std::function<void()> onClose;
    DESCRIBE(PopupFirstIAP, Popup, popupOffer, popupBought, elements, panelRewardDes, textRewardDes, rewardClip, OnClickGoToShop,
             OnClickElement)
};
